/*
 * Owns the player's talent levels and hands each page its share. OnStart requests the full listing
 * and builds the pages at level 0; NetWorkHandle then merges every accepted talent reply into
 * m_globalPbDataList. The first reply refreshes all three pages, later ones only the page in view.
 * Accepted exchange replies go to the exchange panel.
 */
using static Fernreach.Client.Creatures.Store.JxPetPotencyDataMgr;

namespace Fernreach.Client.Creatures.Talents;

/// <summary>The talents that strengthen all the player's creatures, on three pages, and the exchange that pays for them.</summary>
public class JxPetPotencyWindow : JxUIWindow
{
    private static readonly Vector3 GoldPlace = new(538, 324, 0);

    [Bound]
    public JxPetPotencyBasicPanel m_basicPanel = null!;

    [Bound]
    public JxPetPotencySkillPanel m_skillPanel = null!;

    [Bound]
    public JxPetPotencyGodPanel m_godPanel = null!;

    [Bound]
    public JxPetExchangePanel m_exchangePanel = null!;
    /// <summary>
    /// Holds one record per talent, as a reply replaces the records with the same skill id.
    /// </summary>
    private readonly List<Talent> m_globalPbDataList = [];

    /// <summary>The first listing of all talents has yet to arrive.</summary>
    private bool m_isGlobalPbData;

    public static void Create() =>
        JxUIWindowMgr.CreateWindow(
            JxWindowID.E_WINDOW_ID_POTENCY_WINDOW,
            ResourceMgr.CreateUiPrefab("PetPotencyWindow")
        );

    /// <summary>
    /// The page comes from the table's label; a talent without a table row has none and is left
    /// out.
    /// </summary>
    public List<Talent> GetCurrTypePbDataList(PotencySkillType type) =>
        m_globalPbDataList.FindAll(talent =>
            JxPetPotencyDataMgr.GetInstance().GetLocalSkillDataInfo(talent.skillId)?.m_skillLabel == (int)type
        );

    /// <summary>
    /// Listens from creation on, before OnStart sends the request whose reply it needs.
    /// </summary>
    protected override void OnCreate() => this.WhileAlive.AddReplies(NetWorkHandle);

    protected override void OnStart()
    {
        GetGlobalPetPotencyPbData();
        LoadSkillItem();
        JxGoldComponent.Create(Object, GoldPlace, hideAddBtn: false);
    }

    private void GetGlobalPetPotencyPbData()
    {
        // Set before the request goes out, so that its reply is treated as the full listing.
        m_isGlobalPbData = true;
        JxPetPotencyPropertyMgr.GetInstance().GetPetPotencyPbData();
    }

    /// <summary>Every talent stands at level 0 until the listing arrives.</summary>
    private void LoadSkillItem()
    {
        // The entries must exist before LoadPbSkillItem can put levels on them.
        m_basicPanel.LoadBasicItem();
        m_skillPanel.LoadSkillItem();
        LoadPbSkillItem();
    }

    private void NetWorkHandle(RspMsgCntx msg)
    {
        if (msg.msgType == ProtocolId.E_PET_EXCHANGE_220031 && msg.Accept())
            m_exchangePanel.FinishExchange();
        else if (msg.msgType == ProtocolId.E_PROMOTE_DATA_22003 && msg.Accept(out TalentsSC reply))
        {
            // Old records go first: if talent 7 is held at grade 2 and the reply has it at 3, only
            // grade 3 remains. Talents that the reply does not name stay untouched.
            m_globalPbDataList.RemoveAll(held => reply.talents.Exists(talent => talent.skillId == held.skillId));
            m_globalPbDataList.AddRange(reply.talents);
            if (m_isGlobalPbData)
                LoadPbSkillItem();
            else
                UpgradeListen();
            // Cleared only after the branch above has read it, so that the next reply counts as an
            // upgrade.
            m_isGlobalPbData = false;
        }
    }

    private void LoadPbSkillItem()
    {
        m_basicPanel.SetPbBasicItem(GetCurrTypePbDataList(PotencySkillType.E_Basic));
        m_skillPanel.SetPbSkillItem(GetCurrTypePbDataList(PotencySkillType.E_Skill));
        // Only hands over the data; the page draws it when its button calls JumpPanel.
        m_godPanel.SetGodItemInfo(GetCurrTypePbDataList(PotencySkillType.E_God));
    }

    private void UpgradeListen()
    {
        // Tests the pages in turn, and the species page is the fallback when neither of the others
        // is active.
        if (m_basicPanel.Object.IsActive)
            m_basicPanel.UpgradeHandle(GetCurrTypePbDataList(PotencySkillType.E_Basic));
        else if (m_skillPanel.Object.IsActive)
            m_skillPanel.UpgradeHandle(GetCurrTypePbDataList(PotencySkillType.E_Skill));
        else
            m_godPanel.UpgradeHandle(GetCurrTypePbDataList(PotencySkillType.E_God));
    }

    private void BasicBtnListen() => m_basicPanel.JumpPanel();

    private void SkillBtnListen() => m_skillPanel.JumpPanel();

    private void GodBtnListen() => m_godPanel.JumpPanel();

    private void CloseBtnListen()
    {
        Messenger.Broadcast(JxMacro.CLOSE_CHARACTER_WINDOW_UPDATE_CITY_FORMATION);
        CloseThisWindow();
    }
}
