/*
 * Serves three tasks with one dialog: opening a ring, entering one and searching for one. Create
 * takes the living dialog or builds it from its prefab, and Show sets the mode and resets the
 * inputs. Confirming sends the message that fits the stored mode and leaves the dialog open.
 * Closing only hides it, so the next Create finds it again through m_self.
 */
namespace Fernreach.Client.Modes.Challenges;

/// <summary>The dialog that opens a ring, finds one by its number or asks for its password. The replies close it.</summary>
public sealed class JxArenaHandleWindow : Component
{
    private const int TopLevel = 100;

    [Bound]
    private Label m_titleLabel = null!,
        m_deedLabel = null!;

    [Bound]
    private SceneObject m_createGroup = null!,
        m_searchGroup = null!,
        m_enterGroup = null!,
        m_passwordTips = null!;

    [Bound]
    private TextInput m_minLevelInput = null!,
        m_maxLevelInput = null!,
        m_createPasswordInput = null!,
        m_ringNameInput = null!,
        m_searchNumberInput = null!,
        m_enterPasswordInput = null!;

    [Bound]
    private Label m_enterNumberLabel = null!;

    private HandleType m_HandleType;
    /// <summary>
    /// Read only when the mode is Enter; the other two take what they send from the inputs.
    /// </summary>
    private int m_RingId;

    public enum HandleType
    {
        Create,
        Enter,
        Search,
    }

    /// <summary>
    /// Filled in OnCreate and emptied in OnDestroy, so it is also set while the dialog is hidden.
    /// Not null does not mean visible.
    /// </summary>
    public static JxArenaHandleWindow? m_self { get; private set; }

    public static JxArenaHandleWindow Create(HandleType type, int ringId, bool needPassWord)
    {
        var dialog = m_self ?? ResourceMgr.CreateUiPrefab<JxArenaHandleWindow>("ArenaHandleWindow_UIRoot");
        dialog.Show(type, ringId, needPassWord);
        return dialog;
    }

    public void Show(HandleType type, int ringId, bool needPassWord)
    {
        (m_HandleType, m_RingId) = (type, ringId);
        m_createGroup.SetActive(type == HandleType.Create);
        m_enterGroup.SetActive(type == HandleType.Enter);
        m_searchGroup.SetActive(type == HandleType.Search);
        m_titleLabel.Key = m_deedLabel.Key = type switch
        {
            HandleType.Create => "ARENA_FIGHT_CREATE",
            HandleType.Enter => "ARENA_FIGHT_ENTER",
            _ => "ARENA_FIGHT_SEACH",
        };
        (m_minLevelInput.Text, m_maxLevelInput.Text) = ("0", $"{TopLevel}");
        // The dialog is reused, so without this a password or number typed last time would still
        // stand there.
        m_createPasswordInput.Text = m_enterPasswordInput.Text = m_searchNumberInput.Text = "";
        m_enterNumberLabel.Text = Localization.Format("ARENA_NUMBER", ringId);
        // Depends on needPassWord alone, not on the mode. The input lies in the same dialog for a
        // ring without a password, but is hidden.
        m_passwordTips.IsActive = m_enterPasswordInput.Object.IsActive = needPassWord;
        Object.SetActive(true);
    }

    public void CloseWindow() => Object.SetActive(false);

    protected override void OnCreate() => m_self = this;

    protected override void OnDestroy() => m_self = null;

    /// <summary>
    /// Caps the level at TopLevel: "250" becomes 100, "40" stays 40. There is no lower bound here.
    /// </summary>
    private static int LevelIn(TextInput input) => Math.Min(JxUtils.ParseInt(input.Text), TopLevel);

    private void OnClickComfirmBtn()
    {
        switch (m_HandleType)
        {
            case HandleType.Create:
                // An empty maximum is taken as no upper limit and sent as 100, without going
                // through LevelIn. The minimum has no such case and is parsed as it stands.
                JxInteractionDataMgr.SendCreateArenaMessage(
                    LevelIn(m_minLevelInput),
                    m_maxLevelInput.Text == "" ? TopLevel : LevelIn(m_maxLevelInput),
                    m_createPasswordInput.Text,
                    m_ringNameInput.Text
                );
                break;
            case HandleType.Enter:
                JxInteractionDataMgr.SendEnterArenaMessage(m_RingId, m_enterPasswordInput.Text);
                break;
            case HandleType.Search:
                JxInteractionDataMgr.SendSearchRingMessage(JxUtils.ParseInt(m_searchNumberInput.Text));
                break;
        }
    }
}
