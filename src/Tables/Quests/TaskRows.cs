namespace Fernreach.Tables.Quests;

/// <summary>Root of the task table.</summary>
[ProtoContract]
public sealed partial class JxLocalQuestCntx : Extensible
{
    [ProtoMember(1)]
    public List<JxLocalTaskInfo> m_taskList { get; } = [];

    [ProtoMember(2)]
    public List<JxLocalDailyQuestInfo> m_dailyList { get; } = [];

    [ProtoMember(3)]
    public List<JxLocalAchievementInfo> m_achievementList { get; } = [];

    [ProtoMember(4)]
    public JxLocalRewardConfig? m_rewardConfig { get; set; }

    [ProtoMember(5)]
    public List<JxLegendQuestListInfo> m_legendQuestList { get; } = [];

    [ProtoMember(6)]
    public List<JxLegendQuestInfos> m_legendQuestInfos { get; } = [];

    [ProtoMember(7)]
    public List<JxFunctionUnlock> m_functionUnlock { get; } = [];

    [ProtoMember(8)]
    public List<JxLocalDialogueInfo> m_DialogueList { get; } = [];
}

/// <summary>A task. The server owns its state and progress. Dialogue fields are story-chat ids.</summary>
[ProtoContract]
public sealed partial class JxLocalTaskInfo : Extensible
{
    [ProtoMember(1)]
    public int questId { get; set; }

    [ProtoMember(2)]
    public int preQuestId { get; set; }

    [ProtoMember(3)]
    public int nextQuestId { get; set; }

    [ProtoMember(4), DefaultValue("")]
    public string questName { get; set; } = "";

    [ProtoMember(5)]
    public int questNeedLv { get; set; }

    /// <summary>1 main, 2 daily, 3 achievement, 4 reward, 6 side, 7 world, 8 area, 12 catch.</summary>
    [ProtoMember(6)]
    public int questType { get; set; }

    [ProtoMember(7)]
    public int questAchivementPoint { get; set; }

    [ProtoMember(8)]
    public int questQuality { get; set; }

    [ProtoMember(9), DefaultValue("")]
    public string questDescription { get; set; } = "";

    /// <summary>What it asks for, as "QuestType_nn".</summary>
    [ProtoMember(10), DefaultValue("")]
    public string conditionType { get; set; } = "";

    /// <summary>The NPC, enemy, object or species it is about.</summary>
    [ProtoMember(11)]
    public int conditionArgs { get; set; }

    /// <summary>Target count.</summary>
    [ProtoMember(12)]
    public int conditionArgsNum { get; set; }

    /// <summary>Where it is handed in; 0 needs no NPC.</summary>
    [ProtoMember(13)]
    public int completeNpc { get; set; }

    /// <summary>Played once the target is reached.</summary>
    [ProtoMember(14)]
    public int questDialogBefore { get; set; }

    /// <summary>Played while it is in progress.</summary>
    [ProtoMember(15)]
    public int questDialogMiddle { get; set; }

    /// <summary>Played after handing in.</summary>
    [ProtoMember(16)]
    public int questDialogAfter { get; set; }

    [ProtoMember(17)]
    public int questDrop { get; set; }

    [ProtoMember(18)]
    public bool isAutoComplete { get; set; }

    [ProtoMember(19)]
    public int questTips { get; set; }

    /// <summary>Grass area to walk to.</summary>
    [ProtoMember(20)]
    public int conditionArgs2 { get; set; }

    [ProtoMember(21)]
    public int contribution { get; set; }

    [ProtoMember(22), DefaultValue("")]
    public string questTarget { get; set; } = "";

    /// <summary>Area it belongs to.</summary>
    [ProtoMember(23)]
    public int questBlockId { get; set; }

    /// <summary>Played while it waits to be accepted.</summary>
    [ProtoMember(24)]
    public int questDialogBegin { get; set; }

    /// <summary>Area from which its NPC is reached.</summary>
    [ProtoMember(25)]
    public int moveId { get; set; }

    /// <summary>Farther than this, a transfer is offered.</summary>
    [ProtoMember(26)]
    public int distance { get; set; }

    /// <summary>Tab among the seven-day targets.</summary>
    [ProtoMember(27)]
    public int questLabel { get; set; }

    /// <summary>Weight or height threshold of a hand-over.</summary>
    [ProtoMember(28)]
    public float conditionArgs3 { get; set; }
}

/// <summary>Rewards for finishing daily tasks.</summary>
[ProtoContract]
public sealed partial class JxLocalDailyQuestInfo : Extensible
{
    [ProtoMember(1)]
    public int dailyQuestRefreshTime { get; set; }

    [ProtoMember(2)]
    public int dailyQuestRefreshNum { get; set; }

    [ProtoMember(3)]
    public int dailyQuestTotalCount { get; set; }

    [ProtoMember(4)]
    public int dailyQuestSpeDrop_1 { get; set; }

    [ProtoMember(5)]
    public int dailyQuestSpeDrop_2 { get; set; }

    [ProtoMember(6)]
    public int dailyQuestSpeDrop_3 { get; set; }

    /// <summary>The day's next cumulative reward after so many have been claimed.</summary>
    public int DropAt(int claimed) =>
        claimed switch
        {
            0 => dailyQuestSpeDrop_1,
            1 => dailyQuestSpeDrop_2,
            _ => dailyQuestSpeDrop_3,
        };
}

/// <summary>An achievement reward tier. Rows are taken by position.</summary>
[ProtoContract]
public sealed partial class JxLocalAchievementInfo : Extensible
{
    [ProtoMember(1)]
    public int achievementPoint { get; set; }

    [ProtoMember(2)]
    public int achivementSpeDrop { get; set; }
}

/// <summary>Limits of reward tasks.</summary>
[ProtoContract]
public sealed partial class JxLocalRewardConfig : Extensible
{
    [ProtoMember(1)]
    public int m_rewardRefreshTime { get; set; }

    [ProtoMember(2)]
    public int m_rewardRefreshNum { get; set; }

    [ProtoMember(3)]
    public int m_refreshNum { get; set; }

    /// <summary>Tasks that may be finished per day.</summary>
    [ProtoMember(4)]
    public int m_rewardFinishNum { get; set; }
}

/// <summary>The trigger of a scripted scene.</summary>
[ProtoContract]
public sealed partial class JxLocalDialogueInfo : Extensible
{
    [ProtoMember(1)]
    public int m_Id { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_ScriptName { get; set; } = "";

    /// <summary>Plays only during this main task; 0 for any.</summary>
    [ProtoMember(3)]
    public int m_TaskId { get; set; }
}
