/*
 * Draws the dungeon's map once, when the window starts: it fits the picture to the view, derives
 * the pixels per metre from the result, and places foes, gates and the player's marker with that
 * scale. The steps depend on this order. The window closes as soon as a dialogue starts or ends.
 */
namespace Fernreach.Client.Modes.Dungeons;

/// <summary>The map of the dungeon, with the foes who still stand. A tap on it sends the captain there.</summary>
public sealed class JxDupMapWindow : JxUIWindow
{
    private static JxDupMapWindow? _instance;

    /// <summary>Pixels of its picture to the metre.</summary>
    public float ScaleX,
        ScaleY;

    [Bound]
    private Panel _view = null!;

    [Bound]
    private Picture _picture = null!;

    [Bound]
    private Label _name = null!,
        _description = null!,
        _hint = null!;

    /// <summary>Keeps taps off the map.</summary>
    [Bound]
    private SceneObject _glass = null!;

    /// <summary>
    /// The field is not cleared when the window goes, so it is read through OrNull.
    /// </summary>
    public static JxDupMapWindow? Instance => _instance.OrNull();

    public static void Create() => JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_MAP, "DupMapWindow");

    protected override void OnCreate()
    {
        _instance = this;
        // A foe who is already within reach starts talking without a walk.
        this.WhileAlive.Add<bool>(JxMacro.DIALOG_START_OR_END, _ => CloseThisWindow());
    }

    protected override void OnStart()
    {
        if (JxSceneMgr.Instance is not { } scene || JxMainPlayerController.SharedInstance is not { } player)
            return;
        (_name.Text, _description.Text) = (DungeonViews.Area.m_areaName, DungeonViews.Area.m_areaDescription);
        _hint.Key = player.IsTeamMember() ? "TEAM_TIP2" : "DUP_MAP_HINT";
        _glass.SetActive(player.IsTeamMember());
        // Without a picture there is nothing to measure, so the scales stay 0 and no markers are
        // made.
        if (MapProjection.LoadInto(_picture) == null)
            return;
        // The larger ratio makes the picture cover the whole view. A view of 800 by 600 and a
        // picture of 400 by 400 give 2 and 1.5, so the picture becomes 800 by 800 and overhangs in
        // height.
        var room = _view.Size / _picture.Size;
        _picture.Size *= Math.Max(room.X, room.Y);
        _picture.Object.LocalPosition = new(-_picture.Size / 2, 0);
        (ScaleX, ScaleY) = (_picture.Width / scene.m_SceneWidth, _picture.Height / scene.m_SceneHeight);

        foreach (var npc in scene.GetAllNpcSceneInfo())
            JxMapNpcPosItem.Create(
                _picture.Object,
                npc,
                MapProjection.ToMap(npc.GetBasePosition(), new(ScaleX, ScaleY))
            );
        JxMapNpcPosItem.CreateGates(
            _picture.Object,
            place => MapProjection.ToMap(place, new(ScaleX, ScaleY)),
            Localization.Get("DUP_WAY_OUT")
        );
        var marker = JxMapSelfPosItem.Create(_picture.Object, Vector3.Zero).Object;
        marker
            .Add<JxPlayerOnAreaMap>(follower => (follower.isDupAreamap, follower.Target) = (true, player.Object))
            .Follow();
        marker.Add<JxOnMapCenter>();
    }
}
