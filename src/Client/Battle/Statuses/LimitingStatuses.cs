namespace Fernreach.Client.Battle.Statuses;

/// <summary>Confusion, which turns half of its owner's actions against itself.</summary>
public sealed class JxConfusedBuffer : JxCharacterBuffer
{
    public override void SetDuration() => m_durationTurn = JxGameUtils.RandomRange(2, 4);

    public override bool DoBufferActionBeforeSkill(JxSkillInfo skill, ref string tips)
    {
        m_owner.Chaos = JxGameUtils.ProbabilityHappend(0.5f);
        return true;
    }

    public override void DoBufferDestroyAction()
    {
        m_owner.Chaos = false;
        AnnounceEnd("BATTLE_DLG_BUFFER_07");
    }
}

/// <summary>A flinch, which costs every action while it lasts.</summary>
public sealed class JxFlinchBuffer : JxCharacterBuffer
{
    public override bool DoBufferActionBeforeSkill(JxSkillInfo skill, ref string tips) =>
        Forbid("BATTLE_TIP_018", ref tips);
}

/// <summary>Infatuation, which costs half of its owner's actions.</summary>
public sealed class JxInfatuatedBuffer : JxCharacterBuffer
{
    public override void DoBufferStartAction() => m_owner.Tip("BATTLE_DLG_BUFFER_22");

    public override bool DoBufferActionBeforeSkill(JxSkillInfo skill, ref string tips) =>
        !JxGameUtils.ProbabilityHappend(0.5f) || Forbid("BATTLE_TIP_0016", ref tips);

    public override void DoBufferDestroyAction() => AnnounceEnd("BATTLE_DLG_BUFFER_23");
}

/// <summary>Attraction to its creator: as costly as infatuation, but it comes and goes unannounced.</summary>
public sealed class JxAttractBuffer : JxCharacterBuffer
{
    public override bool DoBufferActionBeforeSkill(JxSkillInfo skill, ref string tips) =>
        !JxGameUtils.ProbabilityHappend(0.5f) || Forbid("BATTLE_TIP_0017", ref tips);
}

/// <summary>Holds its owner to the move it used last.</summary>
public sealed class JxEncoreBuffer : JxCharacterBuffer
{
    public int SkillId;
    public string SkillName = "";

    public override void SetDuration() => m_durationTurn = JxGameUtils.RandomRange(3, 7);

    public override void DoBufferStartAction()
    {
        SkillId = m_owner.UsedSkillList.LastOrDefault()?.UseSkillId ?? 0;
        SkillName = JxSkillDataMgr.SharedInstance.GetProfSkillInfo(SkillId)?.m_name ?? "";
    }
}

/// <summary>Forbids the move that its owner used last.</summary>
public sealed class JxDisableBuffer : JxCharacterBuffer
{
    public int LastSkillId;

    public override void DoBufferStartAction() =>
        LastSkillId = m_owner.UsedSkillList.LastOrDefault()?.UseSkillId ?? LastSkillId;
}

/// <summary>Marks a unit that may not use a move twice in a row.</summary>
public sealed class JxTormentBuffer : JxCharacterBuffer;
