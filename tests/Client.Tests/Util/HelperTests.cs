/*
 * Checks small helpers that don't depend on one another: the forgiving parsers and price rounding
 * of JxUtils, a list cut into rows, text scrambling, and two object pools. A test builds its own
 * data and often compares several results in one tuple or list, so a failure shows them side by
 * side.
 */
namespace Fernreach.Client.Tests.Util;

public sealed class HelperTests : EngineTest
{
    [Fact]
    public void Text_that_cannot_be_read_gives_the_defaults()
    {
        // Spaces around a number are accepted. 12345678901 is beyond the range of int and gives 0
        // instead of throwing, as does null.
        Assert.Equal([42, 0, 0, 0], new[] { " 42 ", "word", "12345678901", null }.Select(JxUtils.ParseInt));
        // The comma is no decimal sign here, and NaN gives 0 although .NET can parse it.
        Assert.Equal([150f, 0f, 0f], new[] { "1.5e2", "1,5", "NaN" }.Select(JxUtils.ParseFloat));
        // Stray semicolons are dropped, but they don't separate: "1;2" has one component, too few
        // for a vector, so the result is zero.
        Assert.Equal(
            (new Vector3(1, 2, 3), Vector3.Zero, Vector2.Zero),
            (JxUtils.ParseVector3("1;,2,3"), JxUtils.ParseVector3("1,2"), JxUtils.ParseVector2("1;2"))
        );
        // Exactly three components are needed; a fourth one turns the result black.
        Assert.Equal((Color.Red, Color.Black), (JxUtils.ParseColor("255,0,0"), JxUtils.ParseColor("255,0,0,255")));
        Assert.Equal([3, 5], JxUtils.SplitString("3;;5;"));
        // With nothing between the separators the result is null, not an empty list, so callers
        // have to check.
        Assert.Null(JxUtils.SplitString(";"));
    }

    [Fact]
    public void Prices_round_up_and_rates_to_the_even_neighbour()
    {
        // 99 less a tenth is 89.1 and becomes 90. 100 plus a tenth must stay 110, though 0.1f is
        // slightly more than a tenth.
        Assert.Equal((110, 90), (JxUtils.GetMarkUpPrice(100, 0.1f, true), JxUtils.GetMarkUpPrice(99, 0.1f, false)));
        // The rates are 0.5 and 1.5 percent; halves go to the even neighbour, 0 and 2.
        Assert.Equal((0, 2), (JxUtils.GetMarkUpRate(1005, 1000), JxUtils.GetMarkUpRate(1015, 1000)));
    }

    [Fact]
    public void A_loop_list_cuts_the_callers_own_list_into_rows()
    {
        var records = Enumerable.Range(0, 8).ToList();
        var list = new LoopDataListBase<int>(records, 4);
        Assert.Null(list.GetPetDataList(2));

        // Position 20 lies past the end, so 8 is appended and the list has 9 entries.
        Assert.Equal(9, list.Replace(8, 20));
        records.Add(9);
        // The 9 was added to records, not to the list, and still appears, because both work on the
        // same data.
        Assert.Equal([8, 9], list.GetPetDataList(2));
        Assert.Null(list.GetPetDataList(-1));
        Assert.Equal([1, 3], list.FindAll(value => value % 2 == 1, 2));
        Assert.Equal(-1, list.Replace(0, value => value > 9));
    }

    [Theory]
    [InlineData("")]
    [InlineData("a longer key, with ü")]
    public void Scrambled_text_comes_back(string key)
    {
        const string Text = "Ferns unfurl along the road, all thirty-seven of them: é";
        // A conversion that kept only ASCII would lose the é.
        Assert.Equal(Text, EncryptUtils.ZED.Decrypt(EncryptUtils.ZED.Encrypt(Text, key), key));
    }

    [Fact]
    public void The_object_pool_hands_out_its_oldest_and_trims_its_newest()
    {
        const JxObjectPoolMgr.ObjectPoolType Kind = JxObjectPoolMgr.ObjectPoolType.Pet;
        var pool = JxObjectPoolMgr.GetInstance(create: true);
        pool.SaveObject(Kind, [.. Enumerable.Range(0, 23).Select(number => new SceneObject($"{number}"))]);
        pool.CheckReachMax();

        // Of 23 objects, 20 stay. The newest, numbers 20 to 22, are dropped.
        Assert.Null(pool.GetObject(Kind, "20"));
        Assert.True(pool.GetObject(Kind, "19")?.IsActive);
        Assert.Equal("0", pool.GetObject(Kind)?.Name);
    }

    [Fact]
    public void A_tile_pool_holds_its_origin_and_copies_and_takes_them_back()
    {
        var pool = new GamePool<TilePosition>();
        var origin = new SceneObject().Add<TilePosition>();
        pool.Init(new SceneObject(), "grass", origin, 2, auto: false);

        // The size of 2 includes the origin, so one copy follows it. With auto off the pool
        // doesn't grow, and a third Pop gives null.
        Assert.Same(origin, pool.Pop());
        Assert.Equal("grass", pool.Pop()?.Object.Name);
        Assert.Null(pool.Pop());
        pool.Recycle(origin);
        Assert.Same(origin, pool.Pop());
    }
}
