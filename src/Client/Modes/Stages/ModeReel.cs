namespace Fernreach.Client.Modes.Stages;

/// <summary>The tiles of a page of the mode hub, in a reel with two arrows. Space and Enter open the one in the middle.</summary>
public sealed class ModeReel : Component
{
    [Bound]
    private UIScrollAnimationList _tiles = null!;

    /// <summary>On the arrows: they lead on to a tile with a dot that is out of sight.</summary>
    [Bound]
    private SceneObject _dotBefore = null!,
        _dotAfter = null!;

    private List<JxEnterWinInfo> _filled = [];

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
        return _filled = tiles.ConvertAll(tile => tile.Require<JxEnterWinInfo>());
    }

    /// <summary>Brings a tile to the middle, and ends when it lies still there.</summary>
    public IEnumerator Bring(SceneObject tile)
    {
        Centring.CenterOn(tile);
        yield return Wait.While(() => _tiles.Get<PanelSpring>() is { Enabled: true });
    }

    protected override void OnLateUpdate()
    {
        int waiting = _filled.FindIndex(tile => tile.m_dot is { IsActive: true } && IsOutOfSight(tile));
        int middle = _filled.FindIndex(tile => tile.Object == Centring.Current);
        // The reel goes round, and the dot shows the shorter way.
        int steps = waiting < 0 ? 0 : (waiting - middle + _filled.Count) % _filled.Count;
        _dotBefore.SetActive(steps > _filled.Count / 2);
        _dotAfter.SetActive(steps > 0 && steps <= _filled.Count / 2);
    }

    private bool IsOutOfSight(JxEnterWinInfo tile) =>
        Math.Abs(tile.Object.LocalPosition.X + _tiles.Object.LocalPosition.X) > Require<Widget>().Width / 2;

    private CenterOnChild Centring => _tiles.GetInChildren<CenterOnChild>()!;

    private void Step(int direction) => Centring.Step(Vector2.UnitX * direction);
}
