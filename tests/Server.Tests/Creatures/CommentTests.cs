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
        odo.Send(E_COMMENT_OPERATION_1492, To(EComOpType.TREAD_ON));
        Assert.Equal((0, 1), (Listed(odo)[0].likes, Listed(odo)[0].treadOn));

        odo.Send(E_COMMENT_OPERATION_1492, To(EComOpType.REPORT));
        Assert.Contains("already reported", odo.Refused(E_COMMENT_OPERATION_1492, To(EComOpType.REPORT)));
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

    private static List<CommentInfo> Listed(TestClient client) =>
        client.Ask<GetCardCommentInfosSC>(E_GET_PET_COMMENT_1490, new GetCardCommentInfosCS { cardId = Tuftle }).infos;
}
