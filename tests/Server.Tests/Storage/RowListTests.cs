/*
 * Tests queries and changes on a stored list of offers. The constructor fills the list in one run
 * of the dispatcher, and every test works on it through Edit, where each call is one such run: it
 * is kept if it returns and undone if it throws. Check compares the prices in the order the query
 * gives them, so it tests the sorting as well.
 */
namespace Fernreach.Server.Tests.Storage;

public sealed class RowListTests : IDisposable
{
    private readonly TestServer _host = new();

    public RowListTests() =>
        Edit(offers =>
        {
            // The prices are out of order on purpose. Ids follow the order of adding, so id 1 has
            // price 3 and id 2 has price 1, and unsorted results come in the order 3, 1, 4, 2, 5.
            foreach (var n in new[] { 3, 1, 4, 2, 5 })
                offers.Add(
                    new()
                    {
                        Kind = n == 5 ? ItemId.E_CRYSTAL : ItemId.E_GOLD,
                        Price = n,
                        IsOpen = n % 2 == 1,
                        Label = n == 4 ? "O'Fern 100%" : "plain",
                        // The later the hour, the earlier its text sorts.
                        Until = _host.Now.AddHours(n).ToOffset(TimeSpan.FromHours(-2 * n)),
                        Card = { level = 10 * n },
                    }
                );
        });

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Queries_filter_sort_and_page() =>
        Edit(offers =>
        {
            List<long> wanted = [2, 5];
            var gold = offers.Where(offer => offer.Kind == ItemId.E_GOLD);
            Check([2, 3], gold.OrderBy(offer => offer.Price).Skip(1).Take(2));
            // Offer n ends n hours from now but is written with an offset of -2n hours, so its
            // local time reads n hours before now. Sorting by text would turn the order round.
            Check(
                [5, 4, 3],
                offers.Where(offer => offer.Until > _host.Now.AddHours(2)).OrderByDescending(offer => offer.Until)
            );
            // 4 and 2 are not open, and 3 is open but has a card of level 30. Only 1, open and of
            // level 10, drops out.
            Check([3, 4, 2], gold.Where(offer => !offer.IsOpen || offer.Card.level >= 30));
            // The case differs from the label "O'Fern 100%", and the quote must not break the
            // query.
            Check([4], offers.Where(offer => offer.Label.Contains("o'fern")));
            Check([2, 5], offers.Where(offer => wanted.Count == 0 || wanted.Contains(offer.Price)));
            Assert.Equal((4, false), (gold.Count(), gold.Where(offer => offer.Price == 5).Any()));
        });

    [Fact]
    public void Changes_are_seen_at_once_kept_on_success_and_undone_by_a_refusal()
    {
        Edit(offers =>
        {
            var first = offers.Find(1)!;
            first.Price = 30;
            // The query must see the unsaved price of 30 and return the very object that was
            // changed, not a second copy.
            Assert.Same(first, offers.OrderByDescending(offer => offer.Price).FirstOrDefault());
            first.Price++;
            offers.Remove(offers.Find(2)!);
            // Left are 31, 5, 4 and 2. Skipping the two dearest removes 4 and 2.
            offers.OrderByDescending(offer => offer.Price).Skip(2).RemoveAll();
            Assert.Null(offers.Find(2));
        });
        Assert.Throws<Refusal>(() =>
            Edit(offers =>
            {
                offers.RemoveAll();
                throw new Refusal("No.");
            })
        );

        _host.Restart();
        Edit(offers => Check([31, 5], offers));
    }

    [Fact]
    public void Rows_of_an_older_version_are_upgraded_before_any_query()
    {
        // Only the version is set back and the stored price stays 1, so finding the row by 99
        // shows that the upgrade ran before the filter.
        _host.Server.Dispatcher.Run(call =>
            call.Database.Execute("UPDATE \"list_test-offers\" SET version = 1 WHERE id = 2")
        );
        _host.Restart();
        Edit(offers => Assert.Equal(2, Assert.Single(offers.Where(offer => offer.Price == 99).ToList()).Id));
    }

    private static void Check(long[] prices, RowQuery<Offer> query) =>
        Assert.Equal(prices, query.ToList().Select(offer => offer.Price));

    private void Edit(Action<RowList<Offer>> edit) => _host.Server.Dispatcher.Run(call => edit(call.Rows<Offer>()));
}
