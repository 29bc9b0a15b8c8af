namespace Fernreach.Client.Ui.Dialogs;

/// <summary>Cards that stay over the world for a while, where passing lines appear too. No line may lie on one.</summary>
public static class LastingCards
{
    private static readonly List<SceneObject> Known = [];

    public static void Add(SceneObject card)
    {
        Known.RemoveAll(other => other == null || other == card);
        Known.Add(card);
    }

    public static void Remove(SceneObject card) => Known.Remove(card);

    /// <summary>The lower edge of the cards on which a line would lie; null if it has its place to itself.</summary>
    /// <param name="middle">In design units, as is the size.</param>
    /// <param name="own">The card whose place it is, if it is one itself.</param>
    public static float? EdgeUnder(Vector2 middle, Vector2 size, SceneObject? own = null)
    {
        float? edge = null;
        foreach (var card in Known)
        {
            if (
                card == own
                || card.OrNull() is not { IsActiveInHierarchy: true }
                || WindowRoot.Of(card) is not { Camera.Enabled: true } root
            )
                continue;
            var (place, extent) = (root.ToDesignUnits(root.ToScreen(card.Position)), card.Require<Widget>().Size);
            var (apart, room) = (Vector2.Abs(place - middle), (extent + size) / 2);
            if (apart.X < room.X && apart.Y < room.Y)
                edge = Math.Min(edge ?? float.MaxValue, place.Y - extent.Y / 2);
        }
        return edge;
    }
}
