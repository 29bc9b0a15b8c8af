using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Modes.Tower;

/// <summary>What the tower's window and its scene share: the climb, the team's row, the reset and the sweep.</summary>
public abstract class TowerScreen : Component
{
    [Bound]
    protected Label m_resetsLabel = null!,
        m_powerLabel = null!;

    [Bound]
    protected Sprite m_resetFace = null!;

    [Bound]
    protected Grid m_cardGrid = null!;

    [Bound]
    protected List<jxChamPetItem> m_cardItems = [];

    /// <summary>The player's tower team, with the HP that the climb has left it.</summary>
    public List<Card> cardList { get; private set; } = [];

    /// <summary>The defender of the next floor; null at the top.</summary>
    public ChampionTarget? mChampionTarget => Climb.tartget;

    /// <summary>Empty until the server has answered.</summary>
    public GetChampionInfoSC Climb { get; private set; } = new();

    protected static JxPersonalityInfo Table => JxPersonalityDataMgr.SharedInstance.Data;
    protected List<ChampionTarget> Defenders => Climb.tartgets?.targets ?? [];

    /// <summary>The place, from 0, of the next floor, or of the last one at the top.</summary>
    protected int ShownFloor => Math.Min(Climb.lastPassId, Defenders.Count - 1);

    protected string TideText =>
        JxPersonalityDataMgr.SharedInstance.GetElementTideDec(Climb.elementTideStatus[ShownFloor].tideId)
        ?? Localization.Get("NG_Tower_title_15");

    private static JxTeamsData.TeamInfo Team => JxTeamsData.SharedInstance.m_championTeamInfo;
    private static JxVipLocalDataMgr VipTable => JxVipLocalDataMgr.GetInstance();
    private static int VipLevel => JxPlayer.sharedInstance.GetVipLv();
    private static JxLocalVipPrivilegeData Vip => VipTable.GetVipPrivilegeInfo(VipLevel) ?? new();
    private int ResetsLeft => VipTable.GetVipChamResetTime(VipLevel) - Climb.leftRestTimes;

    /// <summary>The row's places from left to right, as dragging has left them.</summary>
    private IEnumerable<jxChamPetItem> Places => m_cardItems.OrderBy(place => place.Object.SiblingIndex);

    public static void SendResetMsg() => HttpMgr.HttpCmdWaitingRequest(E_CHAMPION_RESET_2506);

    public static void GoFastSkill()
    {
        if (JxUISystem.Instance.OpenRechargeDiamond(Vip.m_championSweepCost))
            HttpMgr.HttpCmdWaitingRequest(E_CHAMPION_LOAD_251062, new ChampionSweepCS());
    }

    public bool IsHavePetIn() => cardList.Count > 0;

    public bool IsAllPetIsDeath() => !cardList.Exists(card => card.hp > 0);

    /// <summary>The key of the reason why a floor, counted from 0, cannot be fought now; null if it can.</summary>
    public string? RefusalOf(int floor) =>
        !IsHavePetIn() ? "CHAMPION_NOPET_ON"
        : IsAllPetIsDeath() ? "CHAMPION_ALLPET_DEATH"
        : floor != Climb.lastPassId ? "TOWER_IN_ORDER"
        : null;

    public void ChangeFormationByHand() =>
        SendFormation(
            FormationText.Write(Places.Where(place => place.m_haveCardState.IsActive).Select(place => place.Card!.id))
        );

    protected override void OnCreate()
    {
        this.WhileAlive.AddReplies(NetworkProc).Add<string>(JxMacro.CAST_GOGAME_VlANE_FORMATION, SendFormation);
        // The team may be the adventure team, which is changed elsewhere, and whoever climbs can be trained meanwhile.
        this.Follow(
            () => string.Join(',', Team.GetCardList().Select(card => $"{card.id} {PowerOf(card)}")),
            _ =>
            {
                if (Climb.formation != null)
                    HttpMgr.HttpCmdRequest(E_CHAMPION_INFO_2501);
            }
        );
    }

    /// <summary>Draws the climb, which a message has just changed.</summary>
    protected abstract void Show(RspMsgCntx cause);

    protected virtual void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case E_CHAMPION_INFO_2501 or E_CHAMPION_RESET_2506 when msg.Accept(out GetChampionInfoSC info):
                Climb = info;
                break;
            // The battle shows the refusal of its own report.
            case E_CHAMPION_BATTLE_END_2503 when msg.Ok:
                Climb = msg.Read<GetChampionInfoSC>();
                break;
            case E_CHAMPION_LOAD_251062 when msg.Accept(out ChampionSweepSC sweep) && sweep.info is { } swept:
                Climb = swept;
                break;
            case E_CHAMPION_REWARD_GET_2504 when msg.Accept(out GetChampionChestsSC chests):
                Climb.rewardStatus.Clear();
                Climb.rewardStatus.AddRange(chests.rewardStatus);
                break;
            case E_CHAMPION_RESET_FORMATION_2507:
                // After a refusal the row is put back as it was.
                if (msg.Accept(out UpdateMyChampionFormationSC team) && team.formation is { } formation)
                    StoreFormation(formation);
                break;
            default:
                return;
        }
        ShowTeam();
        this.DrawFromStores(ShowResets);
        if (Defenders.Count > 0)
            Show(msg);
    }

    private void ShowResets() =>
        (m_resetsLabel.Text, m_resetFace.Grey) = (Localization.Format("TOWER_RESET", ResetsLeft), ResetsLeft < 1);

    protected virtual void OnClickReset()
    {
        if (ResetsLeft < 1)
            JxPopupWindow.ShowText("TOWER_NO_RESETS");
        else
            JxQueryWindow.Ask("TOWER_RESET_PLAIN", Localization.Format("TOWER_RESET_ASK", ResetsLeft), SendResetMsg);
    }

    protected void OnClickSweep()
    {
        int reach = Math.Min(Vip.m_championSweepNum, Defenders.Count);
        if (VipLevel < VipTable.GetChamFastSkillVipNeed())
            JxPopupWindow.ShowText("TOWER_SWEEP_VIP", VipTable.GetChamFastSkillVipNeed());
        else if (Defenders.Count > 0 && mChampionTarget == null)
            JxPopupWindow.ShowText("TOWER_TOP");
        else if (Climb.lastPassId >= reach)
            JxPopupWindow.ShowText("TOWER_SWEEP_DONE", reach);
        else if (RefusalOf(Climb.lastPassId) is { } reason)
            JxPopupWindow.ShowText(reason);
        else
            JxQueryWindow.AskToPay(
                "SWEEP",
                () => Vip.m_championSweepCost,
                price =>
                    Localization.Format("TOWER_SWEEP_ASK", Math.Min(Vip.m_championSweepNum, Defenders.Count), price),
                _ => GoFastSkill()
            );
    }

    protected void OnClickAdjust() =>
        JxUIDataMgr.Instance.OpenChampionLaneAttackUI(Climb.alivePet, Climb.formation?.info ?? FormationText.Empty);

    private static int PowerOf(Card card) => JxCharacterDataMgr.SharedInstance.GetPetPowerNum(card);

    private void SendFormation(string text)
    {
        if (text != Climb.formation?.info)
            HttpMgr.HttpCmdWaitingRequest(
                E_CHAMPION_RESET_FORMATION_2507,
                new UpdateMyChampionFormationCS { formation = new() { info = text } }
            );
    }

    private void StoreFormation(Formation formation)
    {
        Climb.formation = formation;
        JxTeamsData.SharedInstance.ParseFormationInfo(Team, formation.info);
    }

    private void ShowTeam()
    {
        cardList =
        [
            .. FormationText
                .Members(Climb.formation?.info)
                .SelectMany(id => Climb.alivePet.Where(card => card.id == id)),
        ];
        foreach (var (index, place) in Places.Index())
            place.Init(cardList.ElementAtOrDefault(index));
        m_cardGrid.Arrange();
        m_powerLabel.Text = $"{cardList.Sum(PowerOf)}";
    }
}
