/*
 * Checks the comment boards that players share, one per species: voting, reporting, how many
 * comments of one author stay, and how boards from an older save are read. Each test starts its
 * own server and joins as many players as it needs, since votes and reports count per player.
 * Listed asks for the board afresh after each step; in the answers a liked comment comes first,
 * and otherwise newer ones come before older ones.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Creatures;

public sealed class CommentTests
{
    private const int Tuftle = 170100010,
        IronBracer = 100600001;

    [Fact]
    public void A_second_comment_leaves_the_first_and_its_votes_alone()
    {
        using var host = new TestServer();
        var author = host.Join(PreparedSave.WellStocked);
        author.Send(E_COMMENT_PET_1491, new CommentCardCS { cardId = Tuftle, carryId = IronBracer });
        host.Join(PreparedSave.WellStocked, "Odo")
            .Send(
                E_COMMENT_OPERATION_1492,
                new CardCommentOperationCS
                {
                    cardId = Tuftle,
                    id = Listed(author)[0].id,
                    opType = EComOpType.LIKES,
                }
            );
        author.Send(E_COMMENT_PET_1491, new CommentCardCS { cardId = Tuftle, carryId = IronBracer });
        // The older comment comes first through its like. A second one that replaced it would
        // leave a single entry, and one that took over the vote as well would read [1, 1].
        Assert.Equal([1, 0], Listed(author).Select(comment => comment.likes));
    }

    [Fact]
    public void Each_player_has_one_vote_and_one_report_and_three_reports_hide_a_comment()
    {
        using var host = new TestServer();
        var author = host.Join(PreparedSave.WellStocked);
        author.Send(
            E_COMMENT_PET_1491,
            new CommentCardCS
            {
                cardId = Tuftle,
                describe = "Sturdy",
                carryId = IronBracer,
            }
        );
        long id = Listed(author)[0].id;
        var odo = host.Join(PreparedSave.WellStocked, "Odo");

        odo.Send(E_COMMENT_OPERATION_1492, To(EComOpType.LIKES));
        Assert.Contains("already voted", odo.Refused(E_COMMENT_OPERATION_1492, To(EComOpType.LIKES)));
        // A repeated vote is refused, but the opposite one replaces it: 1 like and 0 against
        // become 0 and 1.
        odo.Send(E_COMMENT_OPERATION_1492, To(EComOpType.TREAD_ON));
        Assert.Equal((0, 1), (Listed(odo)[0].likes, Listed(odo)[0].treadOn));

        odo.Send(E_COMMENT_OPERATION_1492, To(EComOpType.REPORT));
        Assert.Contains("already reported", odo.Refused(E_COMMENT_OPERATION_1492, To(EComOpType.REPORT)));
        // Odo's refused second report does not count, so this is the second of three and the
        // comment still shows. Pip's is the third and hides it, also from Odo.
        host.Join(PreparedSave.WellStocked, "Wren").Send(E_COMMENT_OPERATION_1492, To(EComOpType.REPORT));
        Assert.Single(Listed(odo));
        host.Join(PreparedSave.WellStocked, "Pip").Send(E_COMMENT_OPERATION_1492, To(EComOpType.REPORT));
        Assert.Empty(Listed(odo));

        CardCommentOperationCS To(EComOpType vote) =>
            new()
            {
                cardId = Tuftle,
                id = id,
                opType = vote,
            };
    }

    [Fact]
    public void Whoever_writes_without_end_keeps_three_comments_on_a_board_and_pushes_nobody_off()
    {
        using var host = new TestServer();
        var (author, odo) = (host.Join(PreparedSave.WellStocked), host.Join(PreparedSave.WellStocked, "Odo"));
        Write(odo, "Calm");
        // Of 35 lines by one author the last three stay, while Odo's older line keeps its place on
        // the board.
        for (int line = 1; line <= 35; line++)
            Write(author, $"{line}");
        Assert.Equal(["35", "34", "33", "Calm"], Listed(odo).Select(comment => comment.describe));

        static void Write(TestClient player, string text) =>
            player.Send(
                E_COMMENT_PET_1491,
                new CommentCardCS
                {
                    cardId = Tuftle,
                    describe = text,
                    carryId = IronBracer,
                }
            );
    }

    [Fact]
    public void The_comments_of_an_older_save_stand_on_their_boards_in_their_order()
    {
        using var host = new TestServer();
        var reader = host.Join(PreparedSave.WellStocked);
        // In Votes a 1 is a like and a 2 a vote against, so comment 1 comes out with 2 likes and 1
        // against. Comment 3 has three reporters and is hidden; comment 2 has one and stays.
        const string Boards = """
            {"LastId":4,"BySpecies":{"170100010":[
                {"Info":{"id":4,"describe":"newest","skills":[]},"Votes":{},"Reporters":[]},
                {"Info":{"id":3,"describe":"rude","skills":[]},"Votes":{"7":1},"Reporters":[7,8,9]},
                {"Info":{"id":2,"describe":"older","skills":[]},"Votes":{},"Reporters":[7]},
                {"Info":{"id":1,"describe":"liked","skills":[]},"Votes":{"7":1,"8":1,"9":2},"Reporters":[]}]}}
            """;
        host.Server.Dispatcher.Run(call =>
            call.Database.Execute("REPLACE INTO states VALUES (0, 'commentboards', 2, $1)", Boards)
        );
        // The first start reads the old form from the database, the second whatever is stored
        // after that, and the boards must look the same both times.
        for (int start = 0; start < 2; start++)
        {
            host.Restart();
            reader.LogIn("Tamsin", TestServer.Password);
            Assert.Equal(
                [("liked", 2, 1), ("newest", 0, 0), ("older", 0, 0)],
                Listed(reader).Select(comment => (comment.describe, comment.likes, comment.treadOn))
            );
        }
    }

    private static List<CommentInfo> Listed(TestClient client) =>
        client.Ask<GetCardCommentInfosSC>(E_GET_PET_COMMENT_1490, new GetCardCommentInfosCS { cardId = Tuftle }).infos;
}
