/*
 * Shows a festival of stage wins: a bar with marks, the rewards of the chosen mark, a countdown
 * and a ranking. OnCreate asks for the state, and the reply replaces _info, from which ShowRoad,
 * ShowRanking and Select redraw the window. Select stores the chosen mark in _selected, and
 * Rewards follows it. A claim sends that index with the reward's type, and its reply replaces the
 * one reward and selects the same mark again.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Modes.Stages;

/// <summary>The Road Festival: a bar of the week's stage wins, and the rewards of the mark that is chosen on it.</summary>
public sealed partial class StageActivityWin : JxUIWindow
{
    /// <summary>
    /// Values of isCanGet. Any other value is neither claimed nor claimable: the button is grey and
    /// a press gets its own message.
    /// </summary>
    private const int Claimed = 0,
        Claimable = 1;

    [Bound]
    private ReadTexture _banner = null!;

    [Bound]
    private Label _description = null!,
        _timeLeft = null!,
        _progress = null!;

    [Bound]
    private Slider _bar = null!;

    [Bound]
    private Widget _road = null!;

    [Bound]
    private SceneObject _markPattern = null!;

    /// <summary>One for each kind of reward.</summary>
    [Bound]
    private List<SceneObject> _rewardCards = [];

    /// <summary>
    /// Runs parallel to _info.activitys: the mark at an index belongs to the activity at the same
    /// index.
    /// </summary>
    private readonly List<SceneObject> _marks = [];
    private StageActivityInfoSC _info = new();
    private int _selected;
    private DateTimeOffset _ends;

    /// <summary>
    /// An index outside the list gives an empty list, so callers need no check before the first
    /// state arrives.
    /// </summary>
    private List<StageItemInfo> Rewards => _info.activitys.ElementAtOrDefault(_selected)?.staItems ?? [];

    public static StageActivityWin? CreateWindow() =>
        JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_STAGE_ACTIVITY_WIN, "StageActivityWindow")
        as StageActivityWin;

    protected override void OnCreate()
    {
        // Listening starts before the request is sent, so its reply finds a listener. It lasts as
        // long as the window lives, even while that is hidden.
        this.WhileAlive.AddReplies(NetworkProc);
        HttpMgr.HttpCmdWaitingRequest(E_STAGE_ACTIVITY_251116);
    }

    /// <summary>A routine ends when another window hides this one.</summary>
    protected override void OnEnable() => StartRoutine(CountDown);

    /// <summary>
    /// Counts rewards that are still out of reach too, unlike HasClaim, which wants one that can be
    /// taken now.
    /// </summary>
    private static bool HasUnclaimed(StageAcItemInfo mark) =>
        mark.staItems.Exists(reward => reward.isCanGet != Claimed);

    private static bool HasClaim(StageAcItemInfo mark) => mark.staItems.Exists(reward => reward.isCanGet == Claimable);

    private void Close()
    {
        HttpMgr.HttpCmdWaitingRequest(E_STAGE_MAIN_RED_251118);
        CloseThisWindow();
    }

    private void GoToStages()
    {
        Close();
        JxPVEPreparePanel.Create(null);
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case E_STAGE_ACTIVITY_251116 when msg.Accept(out StageActivityInfoSC info):
                // _info still holds the old state here. If it had marks, the choice is kept but
                // limited to the new count: index 4 with 3 marks becomes 2. Otherwise the first
                // mark with an unclaimed reward is chosen; a -1 from either way becomes 0 below.
                int chosen =
                    _info.activitys.Count > 0
                        ? Math.Min(_selected, info.activitys.Count - 1)
                        : info.activitys.FindIndex(HasUnclaimed);
                _info = info;
                ShowRoad();
                this.KeepPlaces(ShowRanking);
                // Comes last, because it colours the marks that ShowRoad has just made from the
                // new _info.
                Select(Math.Max(chosen, 0));
                break;
            case E_STAGE_ACTIVITY_251117 when msg.Accept(out GetStageRewardSC reply) && reply.updateInfo is { } update:
                // Replaces the reward of the same type. It moves to the end of the list, which
                // does no harm because cards are picked by type and not by position.
                Rewards.RemoveAll(reward => reward.type == update.type);
                Rewards.Add(update);
                Select(_selected);
                break;
        }
    }

    private void ShowRoad()
    {
        _banner.TextureName = $"{(string.IsNullOrEmpty(_info.photoName) ? "Stage_Title" : _info.photoName)}.png";
        _description.Text = _info.activityDesc;
        _progress.Text = Localization.Format("STAGE_FESTIVAL_WINS", _info.curPro);
        _bar.Value = ResultScreen.Share(_info.curPro, _info.totalNum);
        // The state comes again when the calendar changes it.
        _ends = Clock.UtcNow.AddSeconds(_info.leftTime);
        _marks.ForEach(mark => mark.Destroy());
        _marks.Clear();
        foreach (var (index, point) in _info.activitys.Index())
        {
            var mark = _markPattern.ShowCopy(_road.Object);
            mark.Name = $"Mark{index + 1}";
            // Positions count from the middle of the road, hence the 0.5. On a width of 800 a
            // share of 0.75 gives 200, to the right of the middle, and a share of 0 gives -400,
            // the left end.
            mark.LocalPosition = new((ResultScreen.Share(point.targetNum, _info.totalNum) - 0.5f) * _road.Width, 0, 0);
            mark.Child<Label>("Wins").Text = $"{point.targetNum}";
            // Each pass of the loop has its own index, so a mark keeps selecting its own place.
            mark.OnClick(() => Select(index));
            _marks.Add(mark);
        }
    }

    private IEnumerator CountDown()
    {
        while (true)
        {
            // Without marks no state has come yet and _ends is unset, which would read as a
            // festival already over.
            if (_info.activitys.Count > 0)
                _timeLeft.Text =
                    Clock.UtcNow > _ends
                        ? Localization.Get("ACTIVITY_TITLE_330")
                        : Localization.Format(
                            "STAGE_FESTIVAL_ENDS",
                            Countdown.InDays("ACTIVITY_TITLE_321", (_ends - Clock.UtcNow).TotalSeconds)
                        );
            yield return Wait.Seconds(0.5f);
        }
    }

    private void Select(int index)
    {
        _selected = index;
        foreach (var (place, (mark, point)) in _marks.Zip(_info.activitys).Index())
        {
            // TrueForAll is true for an empty list, so a mark without rewards shows an open chest
            // as well.
            bool isEmptied = point.staItems.TrueForAll(reward => reward.isCanGet == Claimed);
            // With rewards left, the wins decide: for a target of 30, 30 wins give close_3 and 29
            // give close_1.
            mark.Child<Sprite>("Chest").SpriteName =
                isEmptied ? "open_3"
                : _info.curPro >= point.targetNum ? "close_3"
                : "close_1";
            mark.Child("Dot").SetActive(HasClaim(point));
            mark.Child("Selected").SetActive(place == index);
        }
        // All cards go dark first, since this mark may lack a kind of reward that the last one
        // had.
        _rewardCards.ForEach(card => card.SetActive(false));
        Rewards.ForEach(ShowReward);
    }

    private void ShowReward(StageItemInfo reward)
    {
        // Types count from 1, so type 1 takes card 0. A type without a card of its own, 0
        // included, falls to the last one.
        var card = _rewardCards.ElementAtOrDefault(reward.type - 1) ?? _rewardCards[^1];
        card.SetActive(true);
        card.Child<Grid>("Grid").ShowRewards(reward.rewards);
        var button = card.Child("Claim");
        // Grey is only the look; the button still reacts, and Claim explains why nothing can be
        // taken.
        button.Require<Sprite>().Grey = reward.isCanGet != Claimable;
        button.Child<Label>("Label").Text = Localization.Get(
            reward.isCanGet == Claimed ? "STAGE_FESTIVAL_CLAIMED" : "RECEIVE_REWARD"
        );
        button.OnClick(() => Claim(reward));
    }

    private void Claim(StageItemInfo reward)
    {
        // Only a claimable reward is sent. _selected is read at the press and fits the cards,
        // because Select changes both together.
        if (reward.isCanGet == Claimable)
            HttpMgr.HttpCmdWaitingRequest(
                E_STAGE_ACTIVITY_251117,
                new GetStageRewardCS { index = _selected, type = reward.type }
            );
        else
            JxPopupWindow.ShowText(reward.isCanGet == Claimed ? "ACTIVITY_TITLE_14" : "ACTIVITY_TITLE_15");
    }
}
