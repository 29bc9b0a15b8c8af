/*
 * Lists a legendary creature's research quests beside the details of the selected one, and lets
 * the player collect its prize. SetData picks the first selection and draws everything. After that
 * ShowQuests redraws list and details together, on a row click or when a new character list
 * arrives. Quest states are read from the card at each redraw and not kept here, so the window
 * depends on _card being the record that the store updates. Collect only sends a request, and
 * NetworkProc handles what comes back.
 */
using static Fernreach.Tables.Quests.LegendQuestState;

namespace Fernreach.Client.Creatures.Legends;

public sealed class LegendWindowData() : CreaturePopupData("LegendWindow");

/// <summary>What there is to find out about a legendary creature, how far it has come, and what that pays.</summary>
public sealed class LegendWindow : ListeningPopup
{
    private const float ModelScale = 130;
    private const float RewardScale = 0.9f;

    [Bound]
    private Label _name = null!,
        _tally = null!;

    [Bound]
    private SceneObject _stand = null!,
        _pattern = null!,
        _pointsDot = null!;

    [Bound]
    private Grid _list = null!;

    [Bound]
    private Label _questName = null!,
        _goal = null!,
        _condition = null!,
        _special = null!;

    [Bound]
    private Grid _rewards = null!;

    [Bound]
    private Button _collect = null!;

    private Card _card = null!;
    private List<JxLegendQuestInfos> _quests = [];
    /// <summary>
    /// Null only when the creature has no known quests; ShowQuests and Collect both allow for that.
    /// </summary>
    private JxLegendQuestInfos? _selected;
    private SceneObject? _model;

    public static LegendWindow Open(Card card) => F_Create<LegendWindow>(new LegendWindowData { v_Card = card });

    public override void SetData(WindowPopupModeBase data)
    {
        _card = ((LegendWindowData)data).v_Card;
        _quests = LegendQuests.QuestsOf(_card);
        // Prefers a prize that is waiting, then a quest under way, then the first in the list.
        // With the states Done, InProgress and RewardWaiting in that order, the third quest is
        // selected.
        _selected = _quests.Find(quest => StateOf(quest) == RewardWaiting)
            ?? _quests.Find(quest => StateOf(quest) == InProgress)
            ?? _quests.FirstOrDefault();
        _name.Text = JxCharacterDataMgr.GetNameByCard(_card);
        _model = GrowthViews.ShowModel(_stand, _card.cardId, enScaleUI.scalePetAttribute, ModelScale);
        ShowQuests();
    }

    protected override void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            // The store has already copied the creature's new state into the record.
            case ProtocolId.E_GET_CHARACTER_LIST_1401 when msg.Ok:
                ShowQuests();
                break;
            // Shows the prizes and does not redraw the quests, which happens in the case above. A
            // reply without prizes opens no box.
            case ProtocolId.E_CSRW_TASK_251133 when msg.Accept(out getLegendQuestRewardSC reply):
                if (reply.reward.Count > 0)
                    JxShowBoxReward.CreatWindow(reply.reward);
                break;
        }
    }

    /// <summary>
    /// A quest for which the card has no progress record counts as being in the state numbered 0.
    /// </summary>
    private LegendQuestState StateOf(JxLegendQuestInfos quest) =>
        (LegendQuestState)(LegendQuests.ProgressOf(_card, quest)?.questStatu ?? 0);

    private void TurnModel(Vector2 delta) => _model.TurnBy(delta);

    private void ShowBaseStats() => JxCharacterShowAbilityWindow.OpenToRaise(_card);

    private void ShowQuests()
    {
        _pointsDot.SetActive(_card.remainAbilityNum > 0);
        // Finished quests count whether or not their prize was collected. Done, RewardWaiting and
        // InProgress together give 2 of 3.
        _tally.Text = Localization.Format(
            "LEGEND_TALLY",
            _quests.Count(quest => StateOf(quest) is RewardWaiting or Done),
            _quests.Count
        );
        // Rows are rebuilt from nothing on each call, so without this every click on a row would
        // add the whole list again.
        _list.Object.DestroyChildren();
        foreach (var quest in _quests)
        {
            var row = _list.AddRow(_pattern, $"{quest.m_legendQuestId}");
            ShowQuest(row, quest);
            // Each row's handler keeps its own quest. The full redraw moves the selection mark and
            // refreshes the details.
            row.OnClick(() =>
            {
                _selected = quest;
                ShowQuests();
            });
        }
        if (_selected != null)
            ShowDetails(_selected);
    }

    private void ShowQuest(SceneObject row, JxLegendQuestInfos quest)
    {
        // A missing progress record counts as 0, so a goal of 5 reads "0/5".
        var (state, progress) = (StateOf(quest), LegendQuests.ProgressOf(_card, quest)?.process ?? 0);
        row.Child<Label>("Name").Text = quest.m_questName;
        row.Child<Label>("Progress").Text = $"{progress}/{quest.m_finishConditionArgs}";
        row.Child<Slider>("Bar").Value = ResultScreen.Share(progress, quest.m_finishConditionArgs);
        row.Child<Sprite>("Mark").SpriteName = state switch
        {
            Locked => "icon_lock",
            InProgress => "icon_search",
            RewardWaiting => "icon_gift",
            _ => "icon_check",
        };
        row.Child("Dot").SetActive(state == RewardWaiting);
        row.Child("Selected").SetActive(quest == _selected);
    }

    private void ShowDetails(JxLegendQuestInfos quest)
    {
        (_questName.Text, _goal.Text) = (quest.m_questName, quest.m_finishConditionDescriber);
        // A quest without an unlock condition shows a text saying so instead of a blank. The line
        // is hidden once the goal has been reached, when the condition no longer matters.
        _condition.Text =
            quest.m_unlockConditionDescriber.Length == 0
                ? Localization.Format("LEGEND_LOCK_CONTENT", Localization.Get("LEGEND_NONE"))
                : quest.m_unlockConditionDescriber;
        _condition.SetActive(StateOf(quest) is Locked or InProgress);
        var special = LegendQuests.SpecialOf(quest);
        _special.Text = special == null ? "" : Localization.Format("LEGEND_SPECIAL", special.m_functionDescriber);
        _rewards.ShowDrop(quest.m_dropId, RewardScale);
        _collect.Text = Localization.Get(StateOf(quest) == Done ? "LEGEND_COLLECTED" : "RECEIVE_REWARD");
        // Grey is only a look. The button still takes clicks, and Collect then tells the player
        // why there is nothing to collect.
        _collect.Require<Sprite>().Grey = StateOf(quest) != RewardWaiting;
    }

    private void Collect()
    {
        if (_selected == null)
            return;
        // The state is read again at the click. Nothing is marked as collected here, so the button
        // keeps its look until a new character list brings the changed state.
        if (StateOf(_selected) != RewardWaiting)
            JxPopupWindow.ShowText(
                StateOf(_selected) switch
                {
                    Locked => "LEGEND_LOCKED_TIP",
                    Done => "LEGEND_COLLECTED_TIP",
                    _ => "LEGEND_UNFINISHED_TIP",
                }
            );
        else
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_CSRW_TASK_251133,
                new getLegendQuestRewardCS { cardId = _card.id, legendQuestId = _selected.m_legendQuestId }
            );
    }
}
