/*
 * Keeps one popup in a static field and moves it to suit the place it is opened from. Create makes
 * it or takes the existing one, then Show places and fills it. Closing goes through a message, so
 * any code can close the popup without holding it, and it is only hidden, ready for the next
 * Create.
 */
namespace Fernreach.Client.Creatures.Skills;

/// <summary>The popup that describes the move of a card. All windows share one.</summary>
public class jxUISkillDescShow : Component
{
    private static jxUISkillDescShow? m_self;

    [Bound]
    public jxSkillInfoPanel m_infoPanel = null!;

    /// <summary>Where the popup was opened, which decides where it stands.</summary>
    public enum ShowType
    {
        None,
        Computer,
        Character,
        FairBattle,
        PetComment,
        PetShow,
    }

    /// <summary>
    /// OrNull turns a popup that has been destroyed into null, so that a new one is made.
    /// </summary>
    public static void Create(JxUISkillShowItem iteminfo, ShowType type) =>
        (m_self = m_self.OrNull() ?? ResourceMgr.CreateUiPrefab<jxUISkillDescShow>("SkillDescPanelUIRoot")).Show(
            iteminfo,
            type
        );

    public void Show(JxUISkillShowItem iteminfo, ShowType type)
    {
        // None keeps the last position: after Computer the panel would still stand at -360.
        m_infoPanel.Object.LocalPosition = type switch
        {
            ShowType.Computer => new(-360, 0, 0),
            ShowType.Character => Vector3.Zero,
            ShowType.FairBattle => new(150, 70, 0),
            ShowType.PetComment => new(130, 56, 0),
            ShowType.PetShow => new(73, 0, 0),
            _ => m_infoPanel.Object.LocalPosition,
        };
        Object.SetActive(true);
        m_infoPanel.ShowSkillInfo(iteminfo.F_GetLocalSkillInfo());
    }

    public void ClosePanel() => Messenger.Broadcast(JxMacro.E_CLOSE_SKILL_DES_PANEL);

    /// <summary>
    /// Bound to the popup's life, so the listener is not tied to whether it is showing.
    /// </summary>
    protected override void OnCreate() => this.WhileAlive.Add(JxMacro.E_CLOSE_SKILL_DES_PANEL, CloseOtherUsePanel);

    private void CloseOtherUsePanel() => Object.SetActive(false);
}
