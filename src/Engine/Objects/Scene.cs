namespace Fernreach.Engine.Objects;

/// <summary>All the objects in play, searches over them, and the loading of scenes.</summary>
public static class Scene
{
    internal static readonly List<SceneObject> RootList = [];
    private static readonly List<SceneLoad> Loads = [];

    /// <summary>
    /// Gives the prototype of a named scene, or null. Each of its children becomes a root object of the same name;
    /// components on the prototype's own root go to one more object, named after it.
    /// </summary>
    public static Func<string, SceneObject?>? Source { get; set; }

    /// <summary>The scene last loaded in place of another; empty before the first.</summary>
    public static string Name { get; private set; } = "";

    public static bool IsLoading => Loads.Count > 0;
    public static ListView<SceneObject> Roots => new(RootList);

    /// <summary>Raised with the scene's name after its objects are created and before they start.</summary>
    public static event Action<string>? Loaded;

    /// <summary>Replaces the scene when the next frame begins, or adds to it.</summary>
    public static SceneLoad Load(string name, bool additive = false) => Enqueue(new(name, additive, frames: 1));

    /// <summary>Loads over a few frames, reporting progress. A routine can yield the result.</summary>
    public static SceneLoad LoadInBackground(string name, bool additive = false) =>
        Enqueue(new(name, additive, SceneLoad.BackgroundFrames));

    /// <summary>Finds an object by name or by a path that starts at any depth; a leading '/' starts it at a root.</summary>
    public static SceneObject? Find(string path, bool includeInactive = false) =>
        path.StartsWith('/')
            ? SceneObject.FindAmong(RootList, path.AsSpan(1), includeInactive)
            : FindAtAnyDepth(RootList, path, includeInactive);

    public static T? Find<T>(bool includeInactive = false)
        where T : class
    {
        foreach (var root in RootList)
            if (root.IsSearched(includeInactive) && root.GetInChildren<T>(includeInactive) is { } found)
                return found;
        return null;
    }

    public static List<T> FindAll<T>(bool includeInactive = false)
        where T : class
    {
        List<T> found = [];
        foreach (var root in RootList)
            if (root.IsSearched(includeInactive))
                root.CollectInChildren(found, includeInactive);
        return found;
    }

    public static SceneObject? FindWithTag(string tag) => FindAllWithTag(tag).FirstOrDefault();

    public static List<SceneObject> FindAllWithTag(string tag) =>
        [
            .. RootList
                .Where(root => root.IsSearched(false))
                .SelectMany(root => root.Subtree())
                .Where(node => node.Tag == tag),
        ];

    internal static void AdvanceLoads()
    {
        if (Loads is not [var load, ..] || !load.Advance())
            return;
        Loads.RemoveAt(0);
        Log.Guard(load.Finish);
    }

    internal static void Enter(string name, bool additive)
    {
        if (Source?.Invoke(name) is not { } prototype)
        {
            Log.Missing("scene", name);
            return;
        }
        if (!additive)
        {
            DestroyRoots(root => !root.SurvivesLoads);
            Name = name;
        }
        prototype.CopyAsPrototype().EnterSceneAsRoots();
        Loaded?.Invoke(name);
    }

    internal static void Reset()
    {
        while (RootList.Count > 0)
            DestroyRoots(_ => true);
        Loads.Clear();
        Name = "";
    }

    // Everything is disabled before anything is destroyed, so that objects can still say goodbye to each other.
    private static void DestroyRoots(Predicate<SceneObject> leaves)
    {
        var leaving = RootList.FindAll(leaves);
        foreach (var root in leaving)
            root.IsActive = false;
        foreach (var root in leaving)
            root.DestroyNow();
    }

    private static SceneLoad Enqueue(SceneLoad load)
    {
        Loads.Add(load);
        return load;
    }

    private static SceneObject? FindAtAnyDepth(List<SceneObject> level, string path, bool includeInactive)
    {
        if (SceneObject.FindAmong(level, path, includeInactive) is { } here)
            return here;
        foreach (var node in level)
            if (node.IsSearched(includeInactive) && FindAtAnyDepth(node.ChildList, path, includeInactive) is { } below)
                return below;
        return null;
    }
}
