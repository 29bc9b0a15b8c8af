/*
 * Passes requests that name an actor by id on to that actor's plate or chat bubble, looked up in
 * two dictionaries. The class reads and removes entries but adds none, and an id without an entry
 * is passed over silently. A bubble also goes when the message about a destroyed role arrives,
 * which is heard only while the component is enabled.
 */
namespace Fernreach.Client.World.Plates;

/// <summary>Reaches plates and chat bubbles by actor id. Actors that keep their own plate are not listed.</summary>
public sealed class JxShowPlayerInfo : Component
{
    private const int OwnId = -1;

    public readonly Dictionary<int, JxShowNameController> m_NameDict = [];
    public readonly Dictionary<int, JxShowPlayerDialog> m_DialogDict = [];

    public static JxShowPlayerInfo? Instance
    {
        get => field.OrNull();
        private set;
    }

    [Unused]
    public JxShowNameController? FindTarget(int id) => m_NameDict.GetValueOrDefault(id).OrNull();

    [Unused]
    public void ChangeShowName(string name, int id) =>
        FindTarget(id == OwnId ? JxPlayer.sharedInstance.GetId() : id)?.ChangeName(name);

    [Unused]
    public void ChangeShowTitle(int titleType, int id) => FindTarget(id)?.ChangeTitle(titleType);

    [Unused]
    public void ChangeShowNameColor(int id) => FindTarget(id)?.ChangeNameColor();

    [Unused]
    public void ShowTargetEmoticon(int id, string resName) => FindTarget(id)?.ShowEmoticon(resName);

    /// <summary>
    /// Switches the whole plate object, so an icon, emoticon or chat bubble on it goes and returns
    /// too.
    /// </summary>
    [Unused]
    public void ShowOrHideTitleAndName(int id, bool isShow) => FindTarget(id)?.Object.SetActive(isShow);

    public void ShowPlayerDialog(int playerId, string text, ulong chatTime) =>
        m_DialogDict.GetValueOrDefault(playerId)?.Show(text, chatTime);

    [Unused]
    public void ClearShowName(int id)
    {
        // The entry goes together with the object, so that no later lookup finds a destroyed
        // plate.
        if (m_NameDict.Remove(id, out var plate))
            plate.Object.Destroy();
    }

    public void ClearDialogPanel(int playerId)
    {
        if (m_DialogDict.Remove(playerId, out var bubble))
            bubble.Object.Destroy();
    }

    protected override void OnCreate() => Instance = this;

    protected override void OnEnable() =>
        this.WhileEnabled.Add<SceneObject, int>(JxMacro.CST_ROLE_DESTROY, ClearPlayerInfo);

    private void ClearPlayerInfo(SceneObject actor, int id) => ClearDialogPanel(id);
}
