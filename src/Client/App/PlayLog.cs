namespace Fernreach.Client.App;

/// <summary>
/// Tells the log what happens to the player, where all events of a kind pass: the sign-in, scenes, windows and presses.
/// Refused requests and battles are told of by <see cref="ReceivedMessage"/> and <see cref="BattleLog"/>.
/// </summary>
internal static class PlayLog
{
    /// <summary>The open windows by name: one may be moved into another before it closes.</summary>
    private static readonly Dictionary<WindowFrame, string> OpenWindows = [];

    public static void Begin()
    {
        Scene.Loaded += NoteScene;
        Pointer.Clicked += button => Log.Info($"Pressed {Describe(button)} in {WindowAround(button)}.");
        WindowFrame.Shown += NoteOpened;
        WindowFrame.Hidden += NoteClosed;
    }

    [CasesOf<JxAppManager>]
    private static void NoteSignIn(RspMsgCntx msg)
    {
        if (msg is not { msgType: ProtocolId.E_CREATE_PLAYER_1002, Ok: true })
            return;
        var player = JxPlayer.sharedInstance;
        Log.Info(
            $"Signed in on {JxLoginWindow.m_currSelectedServerInfo?.srvName} as {player.GetName()}, "
                + $"player {player.GetId()}, level {player.GetLv()}."
        );
    }

    /// <summary>A place's scene is named by its number.</summary>
    private static void NoteScene(string name)
    {
        var place = int.TryParse(name, out int areaId)
            ? JxSceneDataMgr.SharedInstance.GetAllCheckPointInfo().Find(area => area.m_id == areaId)
            : null;
        Log.Info($"Loaded the scene {name}{(place == null ? "" : $", {place.m_areaName}")}.");
    }

    private static void NoteOpened(WindowFrame frame)
    {
        // A question is logged in its own words.
        if (frame.Object.Get<IQuestion>() != null)
            return;
        OpenWindows[frame] = WindowAround(frame.Object);
        Log.Info($"Opened {OpenWindows[frame]}.");
    }

    private static void NoteClosed(WindowFrame frame)
    {
        if (OpenWindows.Remove(frame, out var name))
            Log.Info($"Closed {name}.");
    }

    /// <summary>Only the game's own words are repeated. What else stands on a button may have been written by a player.</summary>
    private static string Describe(SceneObject button) =>
        button.GetInChildren<Label>() is { PlainText: [_, ..] } label
        && (label.Key.Length > 0 || JxBattleManager.IsInBattleScene())
            ? $"\"{label.PlainText.ReplaceLineEndings(" ")}\""
            : NameOf(button) + ItemOn(button);

    /// <summary>A row of a list is known by what it offers, not by its place.</summary>
    private static string ItemOn(SceneObject button) =>
        button.GetAllInChildren<JxUIItemBaseSlot>() is [{ m_itemData.m_localItem.m_name: { Length: > 0 } item }]
            ? $" ({item})"
            : "";

    /// <summary>The name of the template that the window is made from.</summary>
    private static string WindowAround(SceneObject part)
    {
        var window = part.GetInParents<JxUIWindow>()?.Object ?? WindowRoot.Of(part)?.Object ?? part.Root;
        return NameOf(window);
    }

    private static string NameOf(SceneObject copy) => copy.Name.Replace("(Clone)", "");
}
