namespace Fernreach.Harness.Inside;

/// <summary>Turns what the client shows into texts and pixels. It runs inside the client's load context.</summary>
internal static class ScreenReader
{
    // Lines of text that merely touch share a few pixels of their boxes.
    private const float OverlapShare = 0.3f;
    private const float OverlapPixels = 3f;

    /// <summary>In design units.</summary>
    private const float LeastClash = 3f;

    /// <summary>In design units, less what rounding takes.</summary>
    private const float SmallestLetters = 10.9f;

    /// <summary>In design units.</summary>
    private const float LeastUnevenness = 0.6f;

    public static string[] VisibleTexts() => [.. Readable().Select(shown => shown.Text)];

    public static string[] TappablePaths() =>
        [.. ScreenQuery.Tappables().Select(tappable => PathOf(tappable.Box.Object))];

    public static (string Path, float X, float Y)[] TapTargets() =>
        [
            .. ScreenQuery
                .Tappables()
                .Select(tappable => (PathOf(tappable.Box.Object), tappable.Point.X, tappable.Point.Y)),
        ];

    /// <summary>The windows that are open, and the kind of battle that is.</summary>
    public static (string[] Windows, string? Battle) Surroundings() =>
        (
            [
                .. Scene
                    .FindAll<WindowRoot>()
                    .Concat<Component>(Scene.FindAll<JxUIWindow>())
                    .Select(window => NameOf(window.Object)),
            ],
            JxBattleManager.IsInBattleScene() ? $"{JxBattleDataMgr.CurrType}" : null
        );

    public static (string Path, string Text)[] Contents() =>
        [
            .. Readable().Select(shown => (PathOf(shown.Label.Object), Quote(shown))),
            .. ScreenQuery.Tappables().Select(tappable => (PathOf(tappable.Box.Object), "can be tapped")),
            .. Scene
                .FindAll<Sprite>()
                .Where(sprite =>
                    sprite is { Enabled: true, SpriteName: not "" } && WindowRoot.Of(sprite.Object) != null
                )
                .Select(sprite => (PathOf(sprite.Object), $"shows {sprite.SpriteName}")),
        ];

    public static bool Sees(string target) => CenterOf(target) is not null;

    public static Vector2? CenterOf(string target) =>
        Readable()
            .Where(shown => shown.Text.Contains(target))
            .OrderBy(shown => shown.Text != target)
            .Select(shown => (Vector2?)shown.Rect.Center)
            .FirstOrDefault()
        ?? ObjectsAt(target)
            .Select(found => ScreenQuery.RectOf(found)?.Center)
            .FirstOrDefault(center => center is not null);

    public static string? TextOf(string path) =>
        ObjectsAt(path).LastOrDefault() is { } found
            ? string.Join(
                ' ',
                ScreenQuery.Texts().Where(shown => shown.Label.Object.IsInside(found)).Select(shown => shown.Text)
            )
            : null;

    /// <summary>A whole text is preferred to a path. A part of a text will do only if nothing has the whole name.</summary>
    public static Vector2? TapPoint(string target, int index)
    {
        var texts = Readable();
        var named = texts.Where(shown => shown.Text.Trim() == target).Select(shown => shown.Label.Object).ToList();
        var points = PointsOf(named);
        if (points.Count == 0)
        {
            var objects = ObjectsAt(target);
            points = PointsOf(
                named.Count + objects.Count > 0
                    ? objects
                    : texts.Where(shown => shown.Text.Contains(target)).Select(shown => shown.Label.Object)
            );
        }
        return index < points.Count ? points[index] : null;
    }

    /// <summary>Where to tap so that a button of the main screen comes out of the closed drawer that it stands in.</summary>
    public static Vector2? WayToFolded(string target)
    {
        var found = ObjectsAt(target);
        var drawer = Scene
            .FindAll<InDrawer>()
            .FirstOrDefault(kept =>
                !kept.Drawer.IsOpen
                && (kept.GetInChildren<Button>()?.Text == target || found.Exists(part => part.IsInside(kept.Object)))
            )
            ?.Drawer;
        return drawer == null ? null : ScreenQuery.TapPoint(drawer.Opener);
    }

    public static Vector2? WorldToPixel(Vector3 point) =>
        Camera.Main?.WorldToScreen(point) is { Z: > 0f } pixel
        && new Rect(0f, 0f, Screen.Width, Screen.Height).Contains(pixel.XY)
            ? pixel.XY
            : null;

    public static string Dump()
    {
        var texts = Readable();
        var lines = texts.Select(shown => $"  text {Quote(shown)}  {PathOf(shown.Label.Object)}").ToList();
        foreach (var (box, point) in ScreenQuery.Tappables())
        {
            var caption = texts
                .Where(shown => shown.Label.GetInParents<HitBox>() == box)
                .Take(1)
                .Select(shown => " " + Quote(shown));
            lines.Add($"  tap  {PathOf(box.Object)}{string.Concat(caption)}  at {point.X:0},{point.Y:0}");
        }
        return string.Join('\n', [$"  scene \"{Scene.Name}\"", .. lines]);
    }

    /// <summary>The texts of all windows that are not about to scroll away, with their places in pixels from the bottom left.</summary>
    public static (string Text, float X, float Y, float Width, float Height)[] PlacedTexts() =>
        [
            .. Checked()
                .Where(shown => !shown.IsFading && !IsName(shown))
                .Select(shown =>
                    (
                        $"{Quote(shown)} in {PathOf(shown.Label.Object)}",
                        shown.Rect.X,
                        shown.Rect.Y,
                        shown.Rect.Width,
                        shown.Rect.Height
                    )
                ),
        ];

    public static string[] TextProblems()
    {
        var texts = Checked();
        List<string> problems =
        [
            .. texts
                .Where(shown => shown.IsCut)
                .Select(shown => $"cut: {Quote(shown)} in {PathOf(shown.Label.Object)}"),
            .. texts
                .Where(shown => shown.FontSize < SmallestLetters * WindowRoot.PixelsPerUnit && !IsName(shown))
                .Select(shown => $"small ({shown.FontSize:0.#} px): {Quote(shown)} in {PathOf(shown.Label.Object)}"),
            .. UnevenTexts(texts),
            .. DottedTexts(texts),
        ];
        for (int i = 0; i < texts.Count; i++)
            foreach (
                var other in texts
                    .Skip(i + 1)
                    .Where(other => CanMeet(texts[i], other) && Overlap(texts[i].Rect, other.Rect))
            )
                problems.Add(
                    $"overlap: {Quote(texts[i])} in {PathOf(texts[i].Label.Object)} and {Quote(other)} in {PathOf(other.Label.Object)}"
                );
        return [.. problems];
    }

    /// <summary>What a tap reaches in the windows.</summary>
    public static string[] ReachedInWindows() =>
        [
            .. ScreenQuery
                .Tappables()
                .Where(tappable => WindowRoot.Of(tappable.Box.Object) != null)
                .Select(tappable => PathOf(tappable.Box.Object)),
        ];

    /// <summary>The buttons that lie on pictures of something else, of which their backdrops are the harmless part.</summary>
    /// <param name="includesSlight">Also where they merely touch one, or one that cannot be seen.</param>
    public static string[] Encroachments(bool includesSlight)
    {
        var pixels = includesSlight ? 0 : LeastClash * WindowRoot.PixelsPerUnit;
        var pictures = ScreenQuery.Pictures(includesCovered: includesSlight);
        return
        [
            .. from tappable in ScreenQuery.Tappables()
            let button = tappable.Box.Object
            where WindowRoot.Of(button) != null
            let area = ScreenQuery.RectOf(button) ?? default
            where area.Width < Screen.Width / 2f
            from shown in pictures
            where
                area.Intersect(shown.Rect) is var shared
                && MathF.Min(shared.Width, shared.Height) > pixels
                && WindowRoot.Of(shown.Widget.Object) != null
                && !shown.Widget.Object.IsInside(button)
                && !button.IsInside(shown.Widget.Object)
                && !Sways(shown.Widget)
            select $"{PathOf(button)} lies on {PathOf(shown.Widget.Object)}",
        ];
    }

    /// <summary>What swings to and fro by itself lies now here, now there, in a window of any shape.</summary>
    private static bool Sways(Widget widget) =>
        widget.GetInParents<Tween>() is { IsPlaying: true, Repeat: not TweenRepeat.Once };

    /// <summary>Captions of neighbouring buttons, or of rows of one list, of which some had to shrink. In a reel they are meant to.</summary>
    private static IEnumerable<string> UnevenTexts(List<ShownText> texts) =>
        from shown in texts
        where !IsName(shown) && shown.Label.GetInParents<UIScrollAnimationList>() == null
        let label = shown.Label
        let part = label.GetInParents<HitBox>()?.Object ?? label.Object.Parent
        where part?.Parent != null
        group (Text: Quote(shown), Size: shown.FontSize / WindowRoot.PixelsPerUnit, label) by (
            part.Parent,
            label.Object.Name,
            label.FontSize,
            label.Bold
        ) into alike
        where alike.Max(one => one.Size) - alike.Min(one => one.Size) > LeastUnevenness
        select $"uneven: {string.Join(", ", alike.Select(one => $"{one.Text} {one.Size:0.#}"))} in {PathOf(alike.First().label.Object)}";

    /// <summary>What the red dot of a side tab lies on, or will once it is lit. One on a corner has its place there.</summary>
    private static IEnumerable<string> DottedTexts(List<ShownText> texts) =>
        from dot in Scene.FindAll<Sprite>(includeInactive: true)
        where dot.SpriteName == "red_dot" && dot.Object.Parent is { IsActiveInHierarchy: true }
        let tab = dot.Object.Parent!
        where WindowRoot.Of(tab) != null && tab.Get<Widget>() != null
        let area = AreaOf(dot)
        where area.Intersect(AreaOf(tab.Require<Widget>())) == area
        from shown in texts
        where shown.Label.Object.IsInside(tab) && Overlap(shown.Rect, area)
        select $"under a red dot: {Quote(shown)} in {PathOf(shown.Label.Object)}";

    /// <summary>In pixels, also of what is not shown.</summary>
    private static Rect AreaOf(Widget widget)
    {
        var root = WindowRoot.Of(widget.Object)!;
        Vector2 Corner(Vector2 point) => root.ToScreen(widget.Object.TransformPoint(new(point, 0)));
        return Rect.FromMinMax(Corner(widget.LocalRect.Min), Corner(widget.LocalRect.Max));
    }

    /// <summary>The name of somebody in the world.</summary>
    private static bool IsName(ShownText shown) => shown.Label.GetInParents<JxShowNameController>() != null;

    /// <summary>Names make way for each other, the main screen and its like. Any other window may lie over them.</summary>
    private static bool CanMeet(ShownText one, ShownText other) =>
        IsName(one) == IsName(other)
        || WindowRoot.Of((IsName(one) ? other : one).Label.Object) is { } window && PlateYard.MakesWayFor(window);

    /// <summary>The texts of all windows, and the names in the world.</summary>
    private static List<ShownText> Checked() =>
        Readable()
            .FindAll(shown =>
                (WindowRoot.Of(shown.Label.Object) != null || IsName(shown))
                // A tutorial lays a copy of its target exactly over it.
                && shown.Label.GetInParents<TutorialPlayer>()?.IsCopy(shown.Label.Object) != true
            );

    private static bool Overlap(Rect a, Rect b) =>
        a.Intersect(b) is { Width: > OverlapPixels } shared
        && shared.Height > OverlapShare * MathF.Min(a.Height, b.Height);

    private static List<ShownText> Readable() => ScreenQuery.Texts().FindAll(shown => !shown.IsCovered);

    private static List<Vector2> PointsOf(IEnumerable<SceneObject> objects) =>
        [
            .. objects
                .Select(ScreenQuery.TapPoint)
                .OfType<Vector2>()
                .OrderBy(point => -MathF.Round(point.Y))
                .ThenBy(point => point.X),
        ];

    /// <summary>The active objects whose path ends with the last name and passes through the others in order.</summary>
    private static List<SceneObject> ObjectsAt(string path)
    {
        string[] names = path.Replace("(Clone)", "").Split('/');
        return [.. Scene.Roots.Where(root => root.IsActive).SelectMany(root => root.Subtree()).Where(Matches)];

        bool Matches(SceneObject candidate)
        {
            if (NameOf(candidate) != names[^1])
                return false;
            int wanted = names.Length - 2;
            for (var above = candidate.Parent; above is not null && wanted >= 0; above = above.Parent)
                if (NameOf(above) == names[wanted])
                    wanted--;
            return wanted < 0;
        }
    }

    private static string NameOf(SceneObject target) => target.Name.Replace("(Clone)", "");

    private static string PathOf(SceneObject target) => target.Path.Replace("(Clone)", "");

    private static string Quote(ShownText shown) => $"\"{shown.Text.ReplaceLineEndings("\\n")}\"";
}
