/*
 * Lists the local NPCs in a recycled scroll list and shows the chosen one's avatar, clip buttons
 * and conversations. OnStart loads the data, hooks up OnUpdateItem and selects the first NPC. From
 * then on the slider and the ID search move the list through ListFrom, while a click on a row goes
 * to SpiteOnClick, which replaces the avatar and refills the chat labels. ChatOnClick plays one
 * label's text line by line in the chat box.
 */
namespace Fernreach.Client.World.Npcs;

/// <summary>A developer's viewer of all NPCs: their models, clips and conversations.</summary>
public sealed class JxNpcCheck : Component
{
    private const float m_Speed = 0.6f;
    private const float LineSeconds = 2;

    [Bound]
    private RecyclingContent m_RowRecycler = null!;

    [Bound]
    private TextInput m_CheckInput = null!;

    [Bound]
    private SceneObject m_DisplayBox = null!;

    [Bound]
    private Slider m_ListScrollBar = null!;

    [Bound]
    private SceneObject m_ChatBg = null!;

    [Bound]
    private SceneObject m_modelRoot = null!;

    [Bound]
    private List<Label> m_ChatLabels = [];

    private List<JxLocalNpc> m_AllNpcInfos = [];

    /// <summary>The row that the list's first slot shows.</summary>
    private int m_NPCIndexOffset;
    /// <summary>
    /// Owned here: the next selection destroys it before making its own avatar, so others should
    /// fetch it anew through GetCurrentObj and not keep it.
    /// </summary>
    private SceneObject? m_Currentobj;
    private string m_CurrentChatName = "";

    public static JxNpcCheck? ShareInstance
    {
        get => field.OrNull();
        private set;
    }

    public SceneObject? GetCurrentObj() => m_Currentobj;

    public List<string> GetCurrentAnimationAllName() =>
        m_Currentobj?.Get<ClipPlayer>()?.Clips.ConvertAll(clip => clip.Name) ?? [];

    protected override void OnCreate() => ShareInstance = this;

    protected override void OnStart()
    {
        JxCharacterDataMgr.SharedInstance.LoadLocalCharacterData();
        JxSceneDataMgr.SharedInstance.LoadLocalSceneData();
        m_AllNpcInfos = JxSceneDataMgr.SharedInstance.GetAllLocalNpcInfo();
        // An empty list must not reach OnUpdateItem, whose remainder by the count would divide by
        // zero.
        if (m_AllNpcInfos.Count == 0)
            return;
        (m_RowRecycler.MinIndex, m_RowRecycler.MaxIndex) = (-m_AllNpcInfos.Count, 0);
        m_RowRecycler.ItemPlaced = OnUpdateItem;
        ListFrom(0);
        SpiteOnClick(m_AllNpcInfos[0]);
    }

    /// <summary>
    /// Makes the given row the first one. The offset is set before the reset because OnUpdateItem
    /// reads it for each slot placed, and the slider is marked last so that it ends on this row
    /// whatever those slots marked.
    /// </summary>
    private void ListFrom(int index)
    {
        m_NPCIndexOffset = index;
        m_RowRecycler.SortByPosition();
        m_RowRecycler.GetInParents<ScrollView>()?.ResetPosition();
        MarkPlace(index);
    }

    /// <summary>
    /// Maps the row to 0..1: row 2 of 5 gives 2 / 4 = 0.5. The lower bound of 1 keeps a single row
    /// from dividing by zero.
    /// </summary>
    private void MarkPlace(int row) => m_ListScrollBar.Value = row / Math.Max(1f, m_AllNpcInfos.Count - 1);

    private void OnUpdateItem(SceneObject slot, int index, int realIndex)
    {
        // Real indices run from 0 downwards, hence the absolute value. Rows wrap at the end: with
        // 10 NPCs, offset 8 and real index -3, this is 11 % 10 = row 1.
        var row = (m_NPCIndexOffset + Math.Abs(realIndex)) % m_AllNpcInfos.Count;
        var npc = m_AllNpcInfos[row];
        MarkPlace(row);
        slot.Child<Sprite>("IconBG").SpriteName = npc.m_NpcResName.ToLowerInvariant();
        (slot.Child<Label>("Name").Text, slot.Child<Label>("ID").Text) = (npc.m_name, $"{npc.m_id}");
        slot.OnClick(() => SpiteOnClick(npc));
    }

    private void SpiteOnClick(JxLocalNpc npc)
    {
        m_Currentobj?.Destroy();
        m_Currentobj = JxAvatarMgr.SharedInstance.CreateAvatar(npc.m_NpcResName, 0, true);
        m_Currentobj?.AttachTo(m_modelRoot);
        // Must follow the assignment of the new avatar, since the buttons are made from that
        // avatar's clips.
        JxNpcAnimationMgr.ShareInstance?.CreateSkillBth();
        GetChatBounced(npc);
    }

    private void GetChatBounced(JxLocalNpc npc)
    {
        m_CurrentChatName = npc.m_name;
        // The order must match that of m_ChatLabels, because the two are paired by position; an ID
        // of 0 means no conversation.
        int[] chats =
        [
            npc.m_npcBarrierChatId,
            npc.m_battleChatId,
            npc.m_normalChatId,
            npc.m_battleChatBefore,
            npc.m_battleChatAfter,
        ];
        foreach (var (label, chatId) in m_ChatLabels.Zip(chats))
            label.Text =
                chatId == 0
                    ? Localization.Get("无聊天内容")
                    : string.Join('\n', JxStoryChatDataMgr.SharedInstance.GetDialogContent(chatId));
    }

    private void OnTurn(Vector2 delta) => m_Currentobj.TurnBy(delta * m_Speed);

    /// <summary>
    /// The inverse of MarkPlace, rounded down: with 5 rows a value of 0.7 gives 2.8 and so row 2.
    /// </summary>
    private void ScrollBarOnClidckUp() => ListFrom((int)(m_ListScrollBar.Value * Math.Max(0, m_AllNpcInfos.Count - 1)));

    private void CheckButtonOnclick()
    {
        var isNumber = JxStringUtils.IsNumeric(m_CheckInput.Text);
        // An unknown ID gives -1, fails the pattern and falls through to the message below, where
        // isNumber picks the wording.
        if (isNumber && NPCIDConvertOffset(JxUtils.ParseInt(m_CheckInput.Text)) is >= 0 and var index)
        {
            ListFrom(index);
            return;
        }
        m_DisplayBox.Child<Label>("Label").Text = Localization.Get(isNumber ? "没有找到该NPC！" : "请输入正确的ID！");
        m_DisplayBox.SetActive(true);
        CallLater(CloseDisplayBox, 1);
    }

    private int NPCIDConvertOffset(int npcId) => m_AllNpcInfos.FindIndex(npc => npc.m_id == npcId);

    private void CloseDisplayBox() => m_DisplayBox.SetActive(false);

    private void ChatOnClick(int kind)
    {
        // While the chat box is open further clicks are ignored, so two conversations never write
        // to it at once.
        if (!m_ChatBg.IsActive)
            StartRoutine(ConversionChatDisplay(m_ChatLabels[kind].Text));
    }

    private IEnumerator ConversionChatDisplay(string content)
    {
        m_ChatBg.SetActive(true);
        // Undoes the join in GetChatBounced, so each line of the conversation gets its own two
        // seconds.
        foreach (var line in content.Split('\n'))
        {
            (m_ChatBg.Child<Label>("ChatContent").Text, m_ChatBg.Child<Label>("name").Text) = (line, m_CurrentChatName);
            yield return Wait.Seconds(LineSeconds);
        }
        m_ChatBg.SetActive(false);
    }
}
