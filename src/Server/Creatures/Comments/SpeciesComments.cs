using System.Globalization;
using System.Text.Json.Nodes;

namespace Fernreach.Server.Creatures.Comments;

public sealed class CommentBoards() : SavedState("commentboards")
{
    public long LastId { get; set; }
    public Dictionary<int, List<PostedComment>> BySpecies { get; set; } = [];

    protected internal override int Version => 2;

    /// <summary>A rare colour used to have a board of its own.</summary>
    protected internal override void Upgrade(JsonObject saved, int version)
    {
        if (saved[nameof(BySpecies)] is not JsonObject boards)
            return;
        foreach (var (key, board) in boards.ToList())
        {
            var plain = $"{RareColours.PlainOf(int.Parse(key, CultureInfo.InvariantCulture))}";
            if (plain == key)
                continue;
            boards.Remove(key);
            if (boards[plain] is not JsonArray own)
                boards[plain] = own = [];
            foreach (var comment in board!.AsArray())
                own.Add(comment!.DeepClone());
        }
    }
}

public sealed class PostedComment
{
    public CommentInfo Info { get; set; } = new();

    /// <summary>By player id.</summary>
    public Dictionary<int, EComOpType> Votes { get; set; } = [];
    public HashSet<int> Reporters { get; set; } = [];
}

/// <summary>The boards on which players recommend moves and an item for a species.</summary>
public sealed class SpeciesComments : Feature
{
    private const int LongestText = 100;
    private const int MostMoves = 4;
    private const int MostListed = 30;
    private const int ReportsToHide = 3;

    private CommentBoards Boards => Call.Shared<CommentBoards>();

    [Handles(ProtocolId.E_GET_PET_COMMENT_1490)]
    private GetCardCommentInfosSC List(GetCardCommentInfosCS request) => Describe(SpeciesOf(request.cardId));

    [Handles(ProtocolId.E_COMMENT_PET_1491)]
    private void Post(CommentCardCS request)
    {
        var (profile, text) = (Get<Profile>().State, request.describe ?? "");
        Get<Levels>().RequireOpen(SystemType.E_PET_COMMENT);
        Require(text.TypedLength <= LongestText && !text.Any(char.IsControl), "That comment is too long.");
        Require(Tables.Item(request.carryId)?.Kind == ItemType.E_BATTLE_EQUIPMENT, "Choose a held item.");
        Require(
            request.skills.Count <= MostMoves
                && request.skills.Distinct().Count(id => Tables.Move(id) != null) == request.skills.Count,
            "Choose up to four different moves."
        );

        var info = new CommentInfo
        {
            id = ++Boards.LastId,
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
        Boards.BySpecies[speciesId] = [new() { Info = info }, .. BoardOf(speciesId)];
        Push(ProtocolId.E_GET_PET_COMMENT_1490, Describe(speciesId));
    }

    [Handles(ProtocolId.E_COMMENT_OPERATION_1492)]
    private void Judge(CardCommentOperationCS request)
    {
        var speciesId = SpeciesOf(request.cardId);
        var comment = BoardOf(speciesId).Find(comment => comment.Info.id == request.id)
            ?? throw new Refusal("That comment is gone.");
        if (request.opType == EComOpType.REPORT)
            Require(comment.Reporters.Add(Player.Id), "You have already reported that comment.");
        else
        {
            Require(
                request.opType != EComOpType.NONE && comment.Votes.GetValueOrDefault(Player.Id) != request.opType,
                "You have already voted."
            );
            comment.Votes[Player.Id] = request.opType;
        }
        Push(ProtocolId.E_GET_PET_COMMENT_1490, Describe(speciesId));
    }

    /// <summary>All colours share a board.</summary>
    private int SpeciesOf(int kindId) => Get<Roster>().Species(kindId).m_cid;

    private List<PostedComment> BoardOf(int speciesId) => Boards.BySpecies.GetValueOrDefault(speciesId) ?? [];

    private GetCardCommentInfosSC Describe(int speciesId)
    {
        var list = new GetCardCommentInfosSC();
        list.infos.AddRange(
            BoardOf(speciesId)
                .Where(comment => comment.Reporters.Count < ReportsToHide)
                .Select(AsSeen)
                .OrderByDescending(info => info.likes - info.treadOn)
                .Take(MostListed)
        );
        return list;
    }

    private CommentInfo AsSeen(PostedComment comment)
    {
        var info = CmdSerializer.Copy(comment.Info);
        info.likes = comment.Votes.Values.Count(vote => vote == EComOpType.LIKES);
        info.treadOn = comment.Votes.Count - info.likes;
        (info.isOp, info.isReport) = (
            (int)comment.Votes.GetValueOrDefault(Player.Id),
            comment.Reporters.Contains(Player.Id)
        );
        return info;
    }
}
