/*
 * Checks the stack of windows opened by id through JxUIWindowMgr and the named windows and popups
 * of JxUISystem, including a named window closed by its id. The constructor creates the window
 * root and listens for the world camera and empty-stack messages, which land in one list so that
 * their order can be compared. Registry and Messenger are reached statically, so Dispose removes
 * the listeners and clears the registry before the base class tears down.
 */
using static Fernreach.Client.Ui.Windows.JxWindowID;

namespace Fernreach.Client.Tests.Ui;

public sealed class WindowStackTests : EngineTest
{
    private readonly List<string> heard = [];

    public WindowStackTests()
    {
        ResourceMgr.CreateUiPrefab("UIWindowRoot");
        Messenger.AddListener<bool>(JxMacro.E_ACTIVE_SCENE_CAMERA, OnWorldCamera);
        Messenger.AddListener(JxMacro.CST_UIWINDOW_EMPTY_BY_CLOSE, OnEmpty);
    }

    private static JxUISystem Registry => JxUISystem.Instance;

    public override void Dispose()
    {
        Messenger.RemoveListener<bool>(JxMacro.E_ACTIVE_SCENE_CAMERA, OnWorldCamera);
        Messenger.RemoveListener(JxMacro.CST_UIWINDOW_EMPTY_BY_CLOSE, OnEmpty);
        // Unlike the two above, this listener is not added in this class. It goes too, so that a
        // later close-all message no longer reaches the registry through it.
        Messenger.RemoveListener(JxMacro.CST_UIWINDOW_CLOSE_ALL, Registry.BackStart);
        Registry.ClearSystemData();
        base.Dispose();
    }

    [Fact]
    public void Only_the_top_window_shows_and_the_world_returns_after_the_last()
    {
        var (bottom, middle, top) = (Open(E_WINDOW_ID_BACKPACK), Open(E_WINDOW_ID_TASK), Open(E_WINDOW_ID_MAP));
        Assert.Equal(
            [false, false, true],
            [bottom.IsActiveInHierarchy, middle.IsActiveInHierarchy, top.IsActiveInHierarchy]
        );

        // Closing a covered window leaves the top one current and uncovers nothing.
        JxUIWindowMgr.CloseWindow(E_WINDOW_ID_TASK);
        Assert.Equal((E_WINDOW_ID_MAP, false), (JxUIWindowMgr.m_staCurrWindowId, bottom.IsActive));
        // The task window has already left the stack, so the backpack is next in line.
        JxUIWindowMgr.CloseWindow(E_WINDOW_ID_MAP);
        Assert.Equal((E_WINDOW_ID_BACKPACK, true), (JxUIWindowMgr.m_staCurrWindowId, bottom.IsActive));

        // Drops what was heard while opening, so that the list holds just the messages of the last
        // close.
        heard.Clear();
        JxUIWindowMgr.CloseWindow(E_WINDOW_ID_BACKPACK);
        GameLoop.StepFor(0.1f);
        Assert.Equal(["world True", "empty"], heard);
        // The locals still hold their references, so this is true only because SceneObject's own
        // comparison treats a destroyed object as null.
        Assert.True(bottom == null && middle == null && top == null);
        Assert.False(JxUIWindowMgr.SharedInstance!.Object.IsActive);
    }

    [Fact]
    public void Opening_an_open_id_replaces_its_window_and_a_battle_only_hides_it()
    {
        var (first, second) = (Open(E_WINDOW_ID_TASK), Open(E_WINDOW_ID_TASK));
        // No step has run yet: the replaced window is marked for destruction at once.
        Assert.True(first.IsDoomed);

        // Hiding works from above the window and keeps it alive, so the same object comes back
        // with the second broadcast.
        Messenger.Broadcast(JxMacro.CST_UIWINDOW_VISABLE, false);
        Assert.False(second.IsActiveInHierarchy);
        Messenger.Broadcast(JxMacro.CST_UIWINDOW_VISABLE, true);
        Assert.True(second.IsActiveInHierarchy);
    }

    [Theory]
    [InlineData("name")]
    [InlineData("id")]
    [InlineData("all")]
    public void A_named_window_closes_its_manager_once_however_it_is_closed(string way)
    {
        const string name = "JxResearch";
        // The template must be on disk before ShowUI looks for it.
        Download(name);
        // Nothing else receives this object, so the base constructor is where the manager becomes
        // known under its name.
        var manager = new CountingManager(name);
        Registry.ShowUI(name);
        Assert.NotNull(Registry.parentTran!.Find(name));

        if (way == "name")
            Registry.DelUI(name);
        else if (way == "id")
            JxUIWindowMgr.CloseWindow(E_WINDOW_ID_RESEARCH);
        else
            Messenger.Broadcast(JxMacro.CST_UIWINDOW_CLOSE_ALL);

        // Counts rather than flags, because a route that passes through both the registry and the
        // window manager could close the manager twice. Closing by id also requires the id to lead
        // back to the name.
        Assert.Equal((1, 1), (manager.Opened, manager.Closed));
        Assert.DoesNotContain(name, Registry.openingUI);
    }

    [Fact]
    public void A_named_popup_covers_the_one_before_it_until_it_is_closed()
    {
        // Lower is asked for a second time while Upper covers it. The next assertion shows that
        // this neither raises it nor uncovers it.
        foreach (var name in (string[])["Lower", "Upper", "Lower"])
        {
            Download(name);
            Registry.ShowPopUpWindow(name, null);
        }
        var (lower, upper) = (Registry.GetPopUpObj("Lower")!, Registry.GetPopUpObj("Upper")!);
        Assert.Equal((false, true), (lower.IsActive, upper.IsActive));

        Registry.ClosePopUpWindow("Upper");
        // Without a step in between, Upper is doomed but not yet gone, while Lower is already
        // active again.
        Assert.Equal((true, true), (lower.IsActive, upper.IsDoomed));
    }

    private static SceneObject Open(JxWindowID id)
    {
        var window = new SceneObject();
        // A refused window fails here, at its cause, instead of in a later assertion about the
        // stack.
        Assert.True(JxUIWindowMgr.CreateWindow(id, window));
        return window;
    }

    /// <summary>Puts an empty template in the data folder, where it wins over any that ships.</summary>
    private static void Download(string name)
    {
        var folder = Directory.CreateDirectory(Engine.Devices.App.DataFolder + ResourceMgr.mAssetBundlePath);
        var template = new AssetData(
            name,
            MarkupFile.TemplateKind,
            MarkupFile.Write(MarkupNode.Parse("<Node/>", name))
        );
        // The file name is lower case although the asset inside keeps its spelling: JxResearch is
        // stored as jxresearch.
        File.WriteAllBytes(Path.Combine(folder.FullName, name.ToLowerInvariant()), PackageFormat.Write(template));
    }

    private void OnWorldCamera(bool active) => heard.Add($"world {active}");

    private void OnEmpty() => heard.Add("empty");

    /// <summary>
    /// Replaces Open and Close without calling the base, so the counters are all that happens.
    /// </summary>
    private sealed class CountingManager(string name) : JxBaseUIMgr(name)
    {
        public int Opened;
        public int Closed;

        public override void Open() => Opened++;

        public override void Close() => Closed++;
    }
}
