namespace Fernreach.Client.Creatures.Growth;

/// <summary>A talent radar that keeps its values and writes them at its corners, starting at the top.</summary>
public abstract class ValueRadar : AbilityRadar
{
    /// <summary>Health, focus, ward, speed, defence and attack.</summary>
    [Bound]
    public List<Label> m_captions = [];

    public List<int> m_abilityList = [];

    protected override float FirstAngle => 0;

    public void SetAbilityPoint()
    {
        Draw(m_abilityList.Select(value => value * Unit));
        SetAbilityLabel(m_abilityList);
    }

    public void SetAbilityLabel(List<int> list)
    {
        if (list.Count != num)
            return;
        foreach (var (label, value) in m_captions.Zip(list))
            label.Text = $"{value}";
    }

    public void MoveNextPoint(List<int> newList) => StartRoutine(MovePoints([.. newList]));

    protected override void OnStart() => SetAbilityPoint();

    private IEnumerator MovePoints(List<int> newList)
    {
        yield return Morph(m_abilityList, newList);
        SetAbilityLabel(m_abilityList = newList);
    }
}

/// <summary>The radar of a creature's present talents, beside the stored copy.</summary>
public class JxCharacterResetValueMgr : ValueRadar
{
    protected override float Unit => 0.32f;
}

/// <summary>The radar of the stored copy of a creature's talents.</summary>
public class JxCharacterRestoreValueMgr : ValueRadar
{
    protected override float Unit => 0.31f;
}
