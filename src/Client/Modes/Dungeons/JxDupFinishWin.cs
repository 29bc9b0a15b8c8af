using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Modes.Dungeons;

/// <summary>The result of a cleared run. Each player chooses one of three chests, and then goes back to town.</summary>
public sealed class JxDupFinishWin : Component
{
    private const int SecondsToChoose = 8;

    /// <summary>The least time for looking at what was in the chest.</summary>
    private const int SecondsToLook = 3;
    private const float CountSeconds = 1;
    private const float ChosenScale = 1.15f;
    private const float LeaderScale = 130;
    private const float PrizeSeconds = 0.45f,
        PrizeDelay = 0.12f;

    [Bound]
    private Label _target = null!,
        _score = null!,
        _bosses = null!,
        _time = null!,
        _hint = null!,
        _countdown = null!;

    [Bound]
    private Sprite _grade = null!;

    [Bound]
    private PartyMemberView _captain = null!,
        _mate = null!;

    [Bound]
    private List<SceneObject> _chests = [];

    [Bound]
    private Grid _prizes = null!,
        _carried = null!;

    [Bound]
    private SceneObject _leader = null!,
        _leaderPlace = null!,
        _carriedRow = null!,
        _burst = null!,
        _leaveButton = null!;

    private bool _hasChosen;

    /// <summary>When the server answered the choice.</summary>
    private float? _answeredAt;

    /// <summary>The chest that was opened, from when the server has said so.</summary>
    private SceneObject? _opened;

    /// <param name="leader">The creature at the head of the player's team.</param>
    /// <param name="leaver">The partner, if it was they who ended the run.</param>
    public static JxDupFinishWin Create(DoubleZoneFinishRewardSC result, Card? leader, string? leaver = null)
    {
        var window = ResourceMgr.CreateUiPrefab<JxDupFinishWin>("DupFinishWin");
        window.Show(result, leader);
        if (leaver != null)
            window._hint.Text = Localization.Format("DUP_FINISH_BY_MATE", leaver);
        return window;
    }

    protected override void OnCreate() => this.WhileAlive.AddReplies(NetworkProc);

    protected override void OnStart()
    {
        JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_BATTLE_VICTORY);
        StartRoutine(CountDown);
    }

    private void Show(DoubleZoneFinishRewardSC result, Card? leader)
    {
        _target.Text = $"{DungeonViews.Area.m_areaName}: {Localization.Get($"DUP_PATTERN_{result.diff}")}";
        this.TweenValue(0, result.score, CountSeconds, score => _score.Text = Amounts.Grouped((int)score));
        _bosses.Text = $"{result.kill}";
        _time.Text = $"{result.time / 3600:D2}:{result.time / 60 % 60:D2}:{result.time % 60:D2}";
        _grade.SpriteName = $"{result.grade}";
        foreach (var (place, player) in new[] { _captain, _mate }.Zip(JxTeamDataMgr.Instance.Party?.players ?? []))
        {
            place.SetActive(true);
            place.Show(player);
            JxUtils.PlayAnimation(place.Hero, "victory", isLoop: true);
        }
        if (_mate.Object.IsActive || leader == null)
            return;
        _leaderPlace.SetActive(true);
        GrowthViews.ShowModel(_leader, leader.cardId, enScaleUI.scalePetEvolution, LeaderScale);
    }

    private IEnumerator CountDown()
    {
        for (int left = SecondsToChoose; left >= 0; left--)
        {
            _countdown.Text = Localization.Format("DUP_FINISH_TIME_CLOSE", left);
            yield return Wait.RealSeconds(1);
        }
        if (!_hasChosen)
            Choose(1);
        // Whoever left sooner, because the server was away, would find the chest gone and its prizes in the mail.
        while (_answeredAt == null || Clock.RealTime < _answeredAt + SecondsToLook)
            yield return null;
        SentTranform();
    }

    private void Choose(int chest)
    {
        _hasChosen = true;
        _chests.ForEach(each => each.Require<HitBox>().Enabled = false);
        HttpMgr.HttpCmdWaitingRequest(E_DUP_FINISH_CHEST_251056, new DoubleZoneFinishBoxRewardCS { id = chest });
    }

    private void SentTranform() => HttpMgr.HttpCmdWaitingRequest(E_EnterSceneCS_2005, new EnterSceneCS());

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case E_DUP_FINISH_CHEST_251056:
                _answeredAt = Clock.RealTime;
                if (msg.Accept(out DoubleZoneFinishBoxRewardSC chest))
                    Open(_chests[chest.id is 1 or 2 ? chest.id - 1 : 2]);
                break;
            case E_GetSceneCS_2001 when msg.Ok:
                // The window goes with the old map, behind the curtain.
                StopRoutine(CountDown);
                _leaveButton.SetActive(false);
                break;
            case E_UPDATE_BACKPACK_7002
                when _opened != null
                    && msg.Cause == E_DUP_FINISH_CHEST_251056
                    && msg.Accept(out UpdataItemMsgSC prizes):
                ShowPrizes(prizes.itemList, _opened);
                break;
        }
    }

    private void Open(SceneObject chest)
    {
        _opened = chest;
        chest.Child<Sprite>("Picture").SpriteName = "dupChestOpen";
        chest.TweenScale(new(ChosenScale), CountSeconds / 2, Ease.OutBack);
        foreach (var other in _chests.Where(other => other != chest))
        {
            other.TweenAlpha(0.35f, CountSeconds / 2);
            other.TweenScale(new(1 / ChosenScale), CountSeconds / 2);
        }
        _burst.Position = chest.Position;
        _burst.SetActive(true);
        _hint.SetActive(false);
        _leaveButton.SetActive(true);
        JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_RB_LOTTERY);
    }

    /// <summary>Lists what had been left lying in the dungeon.</summary>
    public void ShowCarried(List<ItemMsg> items)
    {
        if (items.Count == 0)
            return;
        _carriedRow.SetActive(true);
        _carried.ShowRewards(items);
    }

    /// <summary>The items fly out of the chest, one after the other.</summary>
    private void ShowPrizes(List<ItemMsg> items, SceneObject chest)
    {
        _prizes.ShowRewards(items);
        foreach (var (order, icon) in _prizes.Items().Index())
        {
            var place = icon.LocalPosition;
            (icon.Position, icon.LocalScale) = (chest.Position, Vector3.Zero);
            icon.TweenPosition(place, PrizeSeconds, Ease.OutBack).Delay = order * PrizeDelay;
            icon.TweenScale(Vector3.One, PrizeSeconds, Ease.OutBack).Delay = order * PrizeDelay;
        }
    }
}
