/*
 * Serves the comment boards of species: listing, posting, and voting on or reporting a comment. A
 * request first has its card kind resolved to a species id, so a comment posted under one colour
 * appears under the others. Comments are saved as PostedComment rows, which hold the votes and
 * reporters and keep the approval by which a board is sorted. Posting and judging change rows and
 * then push the whole board again, built by the same Describe that answers a plain listing.
 */
namespace Fernreach.Server.Creatures.Comments;

/// <summary>The boards on which players recommend moves and an item for a species.</summary>
public sealed class SpeciesComments : Feature
{
    private const int LongestText = 100;
    private const int MostMoves = 4;
    private const int MostListed = 30;

    /// <summary>Of one player on a board. A further one takes the place of their oldest.</summary>
    private const int MostOwn = 3;

    private RowList<PostedComment> Comments => Call.Rows<PostedComment>();

    [Handles(ProtocolId.E_GET_PET_COMMENT_1490)]
    private GetCardCommentInfosSC List(GetCardCommentInfosCS request) => Describe(SpeciesOf(request.cardId));

    [Handles(ProtocolId.E_COMMENT_PET_1491)]
    private void Post(CommentCardCS request)
    {
        var (profile, text) = (Get<Profile>().State, request.describe ?? "");
        Get<Levels>().RequireOpen(SystemType.E_PET_COMMENT);
        Require(text.TypedLength <= LongestText && !text.Any(char.IsControl), "That comment is too long.");
        Require(Tables.Item(request.carryId)?.Kind == ItemType.E_BATTLE_EQUIPMENT, "Choose a held item.");
        // Distinct known moves are counted against the raw list, so a repeated or unknown id
        // fails: twice the same move gives 1 against 2. An empty list passes.
        Require(
            request.skills.Count <= MostMoves
                && request.skills.Distinct().Count(id => Tables.Move(id) != null) == request.skills.Count,
            "Choose up to four different moves."
        );

        var info = new CommentInfo
        {
            targetPlayerId = Player.Id,
            targetPlayerName = Player.Name,
            iconUrl = profile.IconId is "" ? profile.ModelName : profile.IconId,
            SrvId = Player.RealmId,
            time = Now.ToUnixTimeMilliseconds(),
            describe = text,
            carryId = request.carryId,
        };
        info.skills.AddRange(request.skills);
        var speciesId = SpeciesOf(request.cardId);
        // Makes room before the new comment is added: the two with the highest ids stay and the
        // rest go. With own comments 4, 7 and 9, only 4 is removed, and the new one makes three
        // again.
        BoardOf(speciesId)
            .Where(comment => comment.Info.targetPlayerId == Player.Id)
            .OrderByDescending(comment => comment.Id)
            .Skip(MostOwn - 1)
            .RemoveAll();
        Comments.Add(new() { SpeciesId = speciesId, Info = info });
        Push(ProtocolId.E_GET_PET_COMMENT_1490, Describe(speciesId));
    }

    [Handles(ProtocolId.E_COMMENT_OPERATION_1492)]
    private void Judge(CardCommentOperationCS request)
    {
        var speciesId = SpeciesOf(request.cardId);
        var comment = BoardOf(speciesId).Where(comment => comment.Id == request.id).FirstOrDefault()
            ?? throw new Refusal("That comment is gone.");
        if (request.opType == EComOpType.REPORT)
        {
            // Add returns false for a player who is already in the set, so each player counts once
            // towards rejection.
            Require(comment.Reporters.Add(Player.Id), "You have already reported that comment.");
            if (comment.IsRejected)
                Comments.Remove(comment);
        }
        else
        {
            // Only a repeat of the same vote is refused. A different vote replaces the player's
            // earlier one, and Vote then recounts the approval.
            Require(
                request.opType != EComOpType.NONE && comment.Votes.GetValueOrDefault(Player.Id) != request.opType,
                "You have already voted."
            );
            comment.Vote(Player.Id, request.opType);
        }
        Push(ProtocolId.E_GET_PET_COMMENT_1490, Describe(speciesId));
    }

    /// <summary>All colours share a board.</summary>
    private int SpeciesOf(int kindId) => Get<Roster>().Species(kindId).m_cid;

    /// <summary>
    /// Needs no filter for rejected comments, as Judge removes a row as soon as its reports reach
    /// the limit.
    /// </summary>
    private RowQuery<PostedComment> BoardOf(int speciesId) => Comments.Where(comment => comment.SpeciesId == speciesId);

    private GetCardCommentInfosSC Describe(int speciesId)
    {
        var list = new GetCardCommentInfosSC();
        list.infos.AddRange(
            BoardOf(speciesId).OrderByDescending(comment => comment.Approval).Take(MostListed).ToList().Select(AsSeen)
        );
        return list;
    }

    private CommentInfo AsSeen(PostedComment comment)
    {
        // The fields below depend on who is looking, so they are set on a copy and stay out of the
        // saved row.
        var info = CmdSerializer.Copy(comment.Info);
        (info.id, info.likes) = (comment.Id, comment.Likes);
        // Each vote that is not a like counts as a dislike: 5 votes with 3 likes give 2 here, and
        // an approval of 1.
        info.treadOn = comment.Votes.Count - info.likes;
        (info.isOp, info.isReport) = (
            (int)comment.Votes.GetValueOrDefault(Player.Id),
            comment.Reporters.Contains(Player.Id)
        );
        return info;
    }
}
