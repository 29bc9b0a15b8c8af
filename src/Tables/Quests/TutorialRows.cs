namespace Fernreach.Tables.Quests;

/// <summary>Root of the tutorial table.</summary>
[ProtoContract]
public sealed partial class JxTutoriaContext : Extensible
{
    [ProtoMember(1)]
    public List<JxTutorialStep> m_stepList { get; } = [];

    [ProtoMember(2)]
    public List<JxTutorialInfo> m_infoList { get; } = [];
}

/// <summary>A tutorial and its trigger. Conditions below 1 are not set.</summary>
[ProtoContract]
public sealed partial class JxTutorialInfo : Extensible
{
    [ProtoMember(1)]
    public int m_id { get; set; }

    /// <summary>1 strong, which locks the screen; 2 weak.</summary>
    [ProtoMember(2)]
    public int m_type { get; set; }

    [ProtoMember(3)]
    public int m_startStepId { get; set; }

    /// <summary>Passing it completes the tutorial, even if steps follow.</summary>
    [ProtoMember(4)]
    public int m_endStepId { get; set; }

    [ProtoMember(5)]
    public int m_characterLvNeed { get; set; }

    [ProtoMember(6)]
    public int m_chapterLvNeed { get; set; }

    [ProtoMember(7)]
    public int m_passTNeed { get; set; }

    [ProtoMember(8)]
    public bool m_skipable { get; set; }

    [ProtoMember(9)]
    public bool m_stepRecord { get; set; }

    [ProtoMember(10)]
    public int m_prevGuideId { get; set; }

    [ProtoMember(11)]
    public int m_enterBattleLevel { get; set; }

    [ProtoMember(12)]
    public int m_activeSystemId { get; set; }

    /// <summary>0 by id only, 1 entering the town, 2 battle end, 3 battle start.</summary>
    [ProtoMember(13)]
    public int m_eventType { get; set; }

    /// <summary>Set at run time.</summary>
    [ProtoMember(14)]
    public bool m_isFinished { get; set; }

    [ProtoMember(15)]
    public bool m_isCompleteNeedBattleFinish { get; set; }

    [ProtoMember(16)]
    public int m_battleQuestNeed { get; set; }

    [ProtoMember(17)]
    public int m_passQuestNeed { get; set; }

    /// <summary>Past this task it counts as finished without playing.</summary>
    [ProtoMember(18)]
    public int m_guideQuestCondition { get; set; }
}

/// <summary>One step: an arrow at a widget. Positions are in design units from the screen's centre.</summary>
[ProtoContract]
public sealed partial class JxTutorialStep : Extensible
{
    [ProtoMember(1)]
    public int m_id { get; set; }

    [ProtoMember(2)]
    public int m_nextStepId { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string m_compenontPath { get; set; } = "";

    /// <summary>1 tap, 3 press.</summary>
    [ProtoMember(4)]
    public int m_operationMode { get; set; }

    [ProtoMember(5), DefaultValue("")]
    public string m_desc { get; set; } = "";

    /// <summary>1 right, then anticlockwise to 8 bottom right.</summary>
    [ProtoMember(6)]
    public int m_arrowRotation { get; set; }

    [ProtoMember(7)]
    public bool m_needMask { get; set; }

    /// <summary>0 takes the target's own size.</summary>
    [ProtoMember(8)]
    public int m_maskWidth { get; set; }

    [ProtoMember(9)]
    public int m_maskHeight { get; set; }

    /// <summary>Milliseconds to wait before showing.</summary>
    [ProtoMember(10)]
    public int m_stepDuration { get; set; }

    [ProtoMember(11)]
    public int m_beginSubtitleId { get; set; }

    [ProtoMember(12)]
    public int m_endSubtitleId { get; set; }

    [ProtoMember(13)]
    public float m_cameraSize { get; set; }

    /// <summary>Child that receives the tap; empty or "null" for the target.</summary>
    [ProtoMember(14), DefaultValue("")]
    public string m_colliderName { get; set; } = "";

    [ProtoMember(15)]
    public int m_arrowPosX { get; set; }

    [ProtoMember(16)]
    public int m_arrowPosY { get; set; }

    /// <summary>Key step that the server remembers.</summary>
    [ProtoMember(17)]
    public int m_recordStepId { get; set; }

    [ProtoMember(18)]
    public bool m_needRecord { get; set; }

    /// <summary>1 skipped in a town; 4 to 6 turn a page of the mode hub first; 7 shows a creature that can rise.</summary>
    [ProtoMember(19)]
    public int m_actionScene { get; set; }

    [ProtoMember(20)]
    public bool m_isEffActive { get; set; }

    [ProtoMember(21), DefaultValue("")]
    public string m_dialogSoundFile { get; set; } = "";

    [ProtoMember(22)]
    public int m_offsetCollideX { get; set; }

    [ProtoMember(23)]
    public int m_offsetCollideY { get; set; }

    [ProtoMember(24)]
    public bool m_isPathFinding { get; set; }
}
