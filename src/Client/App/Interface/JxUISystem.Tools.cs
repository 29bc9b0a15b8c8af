/*
 * Builds interface objects for windows made in code: loaded prefabs, copies, tweens and scroll
 * views. The tween methods differ in the values they pass and all end in ReplaceTween, which
 * leaves one tween of a kind on an object. Several take a name and pass on null when it does not
 * match, which turns the call into a no-op.
 */
namespace Fernreach.Client.App.Interface;

// Instantiation, tweens and scroll views for the windows that build themselves in code.
public partial class JxUISystem
{
    private const string ScaleTweenName = "TweenScale";
    private const string ColorTweenName = "TweenColor";

    private static readonly string[] ScrollViewTemplates = ["JxScrollViewY", "JxScrollViewX", "JxScrollViewY_TX"];
    private static readonly Color Faded = Color.White.WithAlpha(0);

    /// <summary>
    /// Gives null when no prefab could be loaded. With keepWorld off, the object keeps its local
    /// placement and so moves with the parent.
    /// </summary>
    public SceneObject? GetResourcesObj(string objName, SceneObject? parent)
    {
        var loaded = ResourceMgr.CreateUiPrefab(objName);
        loaded?.SetParent(parent, keepWorld: false);
        return loaded;
    }

    [Unused]
    public SceneObject? InstantiateObject(SceneObject? template, SceneObject? parent)
    {
        // A missing or destroyed template gives null. The placement is reset only under a parent;
        // without one the copy stays as instantiated.
        var copy = template.OrNull()?.Instantiate(parent);
        if (copy != null && parent != null)
            (copy.LocalPosition, copy.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        return copy;
    }

    /// <summary>
    /// Grows the object from nothing to full size, provided the name is "TweenScale"; any other
    /// name does nothing.
    /// </summary>
    public void AddTweenSprint(string str, SceneObject? obj, float TweenTime) =>
        AddTweenSprintNew(str == ScaleTweenName ? obj : null, TweenTime, Vector3.Zero, Vector3.One);

    /// <summary>
    /// Shrinks from one and a half times the size to full size, under the same condition on the
    /// name.
    /// </summary>
    public void AddTweenScale(string str, SceneObject? obj, float TweenTime) =>
        AddTweenSprintNew(str == ScaleTweenName ? obj : null, TweenTime, new Vector3(1.5f), Vector3.One);

    public void AddTweenSprintNew(SceneObject? obj, float TweenTime, Vector3 FromPos, Vector3 ToPos) =>
        ReplaceTween<ScaleTween, Vector3>(obj, FromPos, ToPos, TweenTime);

    [Unused]
    public void AddNewTweenSprint(string str, SceneObject? obj, float TweenTime) =>
        ReplaceTween<ColorTween, Color>(str == ColorTweenName ? obj : null, Color.White, Faded, TweenTime);

    [Unused]
    public void AddTweenSprintColor(string str, SceneObject? obj, float TweenTime) =>
        ReplaceTween<ColorTween, Color>(str == ColorTweenName ? obj : null, Faded, Color.White, TweenTime);

    public void AddTweenSprintPos(SceneObject? obj, Vector3 formPos, Vector3 tomPos, float time) =>
        ReplaceTween<PositionTween, Vector3>(obj, formPos, tomPos, time);

    /// <summary>Makes a scroll view with a child "Grid", and also enters it in <paramref name="DicIcon"/> under 0.</summary>
    /// <param name="Style">1 scrolls vertically, 2 horizontally, 3 vertically over a child "Label".</param>
    /// <param name="Clip">Centre x, centre y, width and height of the view.</param>
    public SceneObject AddScrollView(
        int Style,
        SceneObject parent,
        Vector3 Pos,
        Vector4 Clip,
        Vector3 UiGridPos,
        int MaxLine,
        int Width,
        int Height,
        Dictionary<int, SceneObject>? DicIcon = null
    )
    {
        // The style picks the template by position, so it must be 1, 2 or 3; anything else is out
        // of the array's range and throws.
        var view = ResourceMgr.CreateUiPrefab<ScrollView>(ScrollViewTemplates[Style - 1], parent);
        (view.Object.LocalPosition, view.Panel.ClipRegion) = (Pos, Clip);
        var grid = view.Object.Child<Grid>("Grid");
        (grid.Object.LocalPosition, grid.PerLine, grid.CellWidth, grid.CellHeight) = (
            UiGridPos,
            MaxLine,
            Width,
            Height
        );
        if (view.Object.Find<Label>("Label") is { } label)
        {
            label.Size = new((int)Clip.Z, (int)Clip.W);
            // Clip gives the centre, so half the size is taken off x and added to y to reach the
            // upper left corner: a centre of 0, 0 with size 400 by 300 gives -200, 150.
            label.Object.LocalPosition = new(Clip.X - Clip.Z / 2, Clip.Y + Clip.W / 2, 0);
        }
        // Entry 0 is overwritten at each call, so a dictionary shared by several views holds the
        // last one there.
        DicIcon?[0] = view.Object;
        return view.Object;
    }

    /// <summary>Part number <paramref name="get"/> of a text, counted from 1; a text of one part gives "1".</summary>
    [Unused]
    public string? GetStrings(string? str, int get, int Big, char char1) =>
        str?.Split(char1) switch
        {
            null => null,
            { Length: < 2 } => "1",
            var parts => parts[get < 1 || get > Big ? 0 : get - 1],
        };

    /// <summary>
    /// Takes milliseconds since the start of 1970 in UTC and gives the time in the zone of
    /// Clock.Source, so 0 in a zone two hours ahead gives 02:00.
    /// </summary>
    public DateTime ToDateTime(long nowTime) =>
        TimeZoneInfo.ConvertTimeFromUtc(DateTime.UnixEpoch.AddMilliseconds(nowTime), Clock.Source.LocalTimeZone);

    private static void ReplaceTween<TTween, TValue>(SceneObject? target, TValue from, TValue to, float seconds)
        where TTween : Tween<TValue>, new()
        where TValue : struct
    {
        if (target == null)
            return;
        // The old tween goes at once, before the new one is added, so that two do not drive the
        // same property. Tweens of other kinds stay.
        target.Get<TTween>()?.DestroyNow();
        // The values are set before Restart, so that the tween starts from the new range.
        target.Add<TTween>(tween => (tween.From, tween.To, tween.Duration) = (from, to, seconds)).Restart();
    }
}
