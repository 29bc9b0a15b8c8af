/*
 * Links the window's tab buttons to enCharacterWindowsType values. The constructor finds a scene
 * child for each table entry, stores it with its red dot under its type, and routes its click to
 * the one callback that the owner supplied. The owner then sets dots and checkmarks by type.
 * F_OnEnable and F_OnDisable belong in pairs, since the Mega icon follows the shown creature only
 * between them.
 */
using static Fernreach.Client.Creatures.Details.enCharacterWindowsType;

namespace Fernreach.Client.Creatures.Details;

/// <summary>The column of tabs at the left of the creature window.</summary>
public sealed class JxUICharacterBtnList
{
    private static readonly (enCharacterWindowsType Type, string Name)[] Tabs =
    [
        (Team, "AttrToggle"),
        (enCharacterWindowsType.Evolution, "TransferToggle"),
        (Mega, "MegaToggle"),
        (Awake, "AwakeToggle"),
        (UpgradeStar, "StarToggle"),
        (Upgrade, "QualityToggle"),
        (Improve, "ImproveToggle"),
    ];

    private readonly Dictionary<enCharacterWindowsType, JxUIBtn> m_AllBtn = [];
    private readonly Callback<enCharacterWindowsType> m_OnClickCallback;
    private readonly Sprite m_MegaIcon;
    private readonly SceneObject _root;
    private readonly BusListeners _listeners = new();

    public JxUICharacterBtnList(SceneObject root, Callback<enCharacterWindowsType> onClick)
    {
        (_root, m_OnClickCallback, m_MegaIcon) = (root, onClick, root.Child<Sprite>("MegaToggle/MarkIcon"));
        foreach (var (type, name) in Tabs)
        {
            var tab = root.Child(name);
            m_AllBtn[type] = new JxUIBtn(tab, tab.Child("RedPointSprite"));
            tab.OnClick(() => OnClickBtn(type));
        }
    }

    public void OnClickBtn(enCharacterWindowsType type) => m_OnClickCallback(type);

    /// <summary>
    /// A type that has no tab here, such as Intimacy, is ignored.
    /// </summary>
    public void SetToggleRedDot(enCharacterWindowsType type, bool show) =>
        m_AllBtn.GetValueOrDefault(type)?.m_Red.SetActive(show);

    public void Highlight(enCharacterWindowsType type) => Highlight(m_AllBtn.GetValueOrDefault(type)?.Tab);

    public void Highlight(SceneObject? chosen)
    {
        // Walks the root's children instead of m_AllBtn, so a button outside Tabs can be marked
        // too; null clears every checkmark.
        foreach (var tab in _root.Children)
            tab.Find("Checkmark")?.SetActive(tab == chosen);
    }

    public void F_OnEnable() => _listeners.Add<Card>(JxMacro.UpTeamInterface, ShowMegaMark);

    public void F_OnDisable() => _listeners.Clear();

    private void ShowMegaMark(Card card) =>
        m_MegaIcon.SpriteName = JxCharacterDataMgr.SharedInstance.F_IsHaveMega(card.cardId) ? "NG_Mega_1" : "NG_Mega_0";

    private sealed record JxUIBtn(SceneObject Tab, SceneObject m_Red);
}
