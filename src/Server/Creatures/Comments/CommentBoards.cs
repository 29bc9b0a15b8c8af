using System.Globalization;
using System.Text.Json.Nodes;

namespace Fernreach.Server.Creatures.Comments;

/// <summary>Where all comments used to be kept together. Older saves are emptied into rows.</summary>
public sealed class CommentBoards() : SavedState("commentboards")
{
    public long LastId { get; set; }

    /// <summary>The newest first.</summary>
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

/// <summary>Gives the comments of older saves a row each.</summary>
public sealed class CommentArchive : Handler
{
    [Listens]
    private void Empty(ServerStarted _)
    {
        if (Call.LookAtShared<CommentBoards>().BySpecies.Count == 0)
            return;
        var boards = Call.Shared<CommentBoards>().BySpecies;
        foreach (var (speciesId, board) in boards)
        foreach (var comment in board.Where(comment => !comment.IsRejected).Reverse())
        {
            comment.SpeciesId = speciesId;
            comment.Count();
            Call.Rows<PostedComment>().Add(comment);
        }
        boards.Clear();
    }
}
