namespace Fernreach.Client.Modes.Stages;

/// <summary>The tiles of a page of the mode hub, in a reel with two arrows. Space and Enter open the one in the middle.</summary>
public sealed class ModeReel : Component
{
    [Bound]
    private UIScrollAnimationList _tiles = null!;

    public List<JxEnterWinInfo> Fill(SceneObject pattern, IEnumerable<enEnterWinStyle> styles)
    {
        _tiles.OnInit(
            (_, _) => { },
            (tile, _) => tile.Require<HitBox>().Shortcut = Shortcut.Onward,
            (tile, _) => tile.Require<HitBox>().Shortcut = Shortcut.None
        );
        var tiles = styles
            .Select(style =>
            {
                var tile = pattern.Instantiate();
                tile.Name = $"{style}";
                return tile;
            })
            .ToList();
        _tiles.OnRefresh(tiles, -1);
        return tiles.ConvertAll(tile => tile.Require<JxEnterWinInfo>());
    }

    /// <summary>Brings a tile to the middle, and ends when it lies still there.</summary>
    public IEnumerator Bring(SceneObject tile)
    {
        Centring.CenterOn(tile);
        yield return Wait.While(() => _tiles.Get<PanelSpring>() is { Enabled: true });
    }

    private CenterOnChild Centring => _tiles.GetInChildren<CenterOnChild>()!;

    private void Step(int direction) => Centring.Step(Vector2.UnitX * direction);
}
