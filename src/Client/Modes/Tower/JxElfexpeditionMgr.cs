/*
 * Draws the tower window from the climb that TowerScreen keeps. OnCreate asks for the climb; the
 * base class stores each reply and then calls Show, which redraws only while the window is active.
 * OnEnable catches up on what arrived while it was hidden. The buttons change no climb data
 * themselves: they send requests or start a battle, and the replies bring the new state.
 */
namespace Fernreach.Client.Modes.Tower;

/// <summary>The window of the champion tower: the floors, the next defender, the team and the rewards.</summary>
public sealed class JxElfexpeditionMgr : TowerScreen
{
    private static JxElfexpeditionMgr? _instance;

    [Bound]
    private Label _floorTitle = null!,
        _defenderName = null!,
        _defenderPower = null!,
        _tide = null!;

    [Bound]
    private Grid _floors = null!,
        _floorRewards = null!,
        _tideReward = null!,
        _waitingRewards = null!;

    [Bound]
    private ScrollView _floorList = null!;

    [Bound]
    private SceneObject _floorRow = null!,
        _defenderStand = null!,
        _nothingWaiting = null!;

    [Bound]
    private Button _challenge = null!,
        _claimAll = null!;

    [Bound]
    private List<jxChamPetItem> _defenderCards = [];

    public static JxElfexpeditionMgr? instance => _instance.OrNull();

    /// <summary>
    /// Adds up the unclaimed rewards of the passed floors by item, so 100 and 50 of the same item
    /// on two floors become one stack of 150. A floor's tide reward counts only if its tide state
    /// is 1. The list is built anew at each read.
    /// </summary>
    private List<ItemMsg> Waiting =>
        [
            .. Enumerable
                .Range(0, Climb.lastPassId)
                .Where(floor => Climb.rewardStatus[floor] == 0)
                .SelectMany(floor =>
                    Table.m_localTowerRewardList[floor].Contents(Climb.elementTideStatus[floor].state == 1)
                )
                .GroupBy(
                    stack => stack.itemId,
                    (id, same) => new ItemMsg { itemId = id, itemCount = same.Sum(stack => stack.itemCount) }
                ),
        ];

    protected override void OnCreate()
    {
        // The base class registers the reply handler, so it comes before the request.
        base.OnCreate();
        _instance = this;
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_CHAMPION_INFO_2501);
    }

    protected override void OnEnable()
    {
        // On the first opening there are no defenders yet and Redraw would fail on the empty list;
        // the reply draws the window instead.
        if (Defenders.Count > 0)
            Redraw();
    }

    /// <summary>A battle's result arrives while the window is hidden.</summary>
    protected override void Show(RspMsgCntx cause)
    {
        // Nothing is lost by skipping a hidden window, because OnEnable redraws it from the stored
        // climb.
        if (Object.IsActive)
            Redraw();
    }

    protected override void OnClickReset()
    {
        // Rewards still waiting block the reset before the base class looks at the resets left or
        // asks for confirmation.
        if (Waiting.Count > 0)
            JxPopupWindow.ShowText("TOWER_CLAIM_FIRST");
        else
            base.OnClickReset();
    }

    private static void OnClickWalk() => JxChampionLoadMgr.EnterScene();

    private static void OnClickRules() => JxTeamRuleWin.CreateWin().Init("TOWER_RULES");

    /// <summary>
    /// Asks about the next floor itself, so only a missing or a dead team can be refused here. At
    /// the top there is no defender and no battle starts.
    /// </summary>
    private void OnClickChallenge()
    {
        if (RefusalOf(Climb.lastPassId) is { } reason)
            JxPopupWindow.ShowText(reason);
        else if (mChampionTarget is { } defender)
            JxBattleManager.OnChampionBattle(Climb.lastPassId, cardList, defender);
    }

    /// <summary>The floors look like a choice, and there is none.</summary>
    private void OnClickFloor()
    {
        if (mChampionTarget == null)
            JxPopupWindow.ShowText("TOWER_TOP");
        else
            JxPopupWindow.ShowText("TOWER_NEXT", Climb.lastPassId + 1);
    }

    private void OnClickClaimAll() =>
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_CHAMPION_AllChampionReward_2509, new ReceiveAllChampionRewardCS());

    /// <summary>
    /// Needs at least one defender. OnEnable checks that, and the base class does so before it
    /// calls Show.
    /// </summary>
    private void Redraw()
    {
        ShowFloors();
        // At the top the last defender stays on display, while the challenge button is disabled.
        ShowDefender(mChampionTarget ?? Defenders[^1]);
        _floorTitle.Text = Localization.Format(mChampionTarget == null ? "TOWER_TOP" : "TOWER_FLOOR", ShownFloor + 1);
        _challenge.Interactable = mChampionTarget != null;
        _tide.Text = TideText;
        _floorRewards.ShowRewards(Table.m_localTowerRewardList[ShownFloor].Contents(isTideWon: false));
        // The tide's extra has a grid of its own, so the floor rewards above leave it out. This
        // lookup takes the floor number from 1, the reward table an index from 0.
        _tideReward.ShowRewards(
            JxPersonalityDataMgr.SharedInstance.GetTideRewardItem(ShownFloor + 1) is { } extra ? [extra.Stack()] : []
        );
        _waitingRewards.ShowRewards(Waiting);
        _nothingWaiting.SetActive(Waiting.Count == 0);
        _claimAll.Interactable = Waiting.Count > 0;
    }

    private void ShowFloors()
    {
        _floors.Object.DestroyChildren();
        // Runs from the highest floor down, so that the top of the tower is the first row.
        for (int floor = Defenders.Count - 1; floor >= 0; floor--)
        {
            var row = _floors.AddRow(_floorRow, $"Floor{floor + 1}");
            string lid = Climb.rewardStatus[floor] == 0 ? "close" : "open";
            row.Child<Sprite>("Chest").SpriteName = $"{lid}_{Table.m_championChestList[floor].m_chestType}";
            row.Child<Label>("Name").Text = Localization.Format("TOWER_FLOOR", floor + 1);
            row.Child("Passed").SetActive(floor < Climb.lastPassId);
            // Once lastPassId equals the number of floors, no row is selected.
            row.Child("Selected").SetActive(floor == Climb.lastPassId);
            row.OnClick(OnClickFloor);
        }
        _floors.Arrange();
        // Scrolls to the shown floor. With 10 floors, floor 0 in the last row gives 1, floor 3
        // gives about 0.67 and floor 9 in the first row gives 0. Max avoids dividing by zero in a
        // tower of one floor.
        _floorList.SetAmount(0, 1 - (float)ShownFloor / Math.Max(Defenders.Count - 1, 1));
    }

    private void ShowDefender(ChampionTarget defender)
    {
        _defenderName.Text = $"{defender.name}  Lv.{defender.level}";
        _defenderPower.Text =
            $"{defender.defCards.Sum(card => JxCharacterDataMgr.SharedInstance.GetPetPowerNum(card))}";
        _defenderStand.ShowHero(defender.modelUrl);
        // Walks the places rather than the cards, so a place beyond the defender's team gets null
        // instead of keeping an earlier card.
        foreach (var (index, place) in _defenderCards.Index())
        {
            var card = defender.defCards.ElementAtOrDefault(index);
            card?.locked = false;
            place.Init(card);
            // With the hit box off, a defender's card takes no taps.
            place.m_haveCardState.Require<HitBox>().Enabled = false;
        }
    }
}
