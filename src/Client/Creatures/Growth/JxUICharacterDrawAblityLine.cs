namespace Fernreach.Client.Creatures.Growth;

/// <summary>The talent radar that draws whatever it is given, starting at the upper right.</summary>
public class JxUICharacterDrawAblityLine : AbilityRadar
{
    public int m_maxAbility = PerfectTalent;

    protected override float FirstAngle => 30;

    public void SetAbilityPoint(List<int> abilityList, int maxAbility = PerfectTalent) =>
        Draw(abilityList.Select(value => (float)value));

    public void MoveNextPoint(List<int> oldList, List<int> newList, int maxAbility)
    {
        m_maxAbility = maxAbility;
        StartRoutine(MovePoints(oldList, newList, maxAbility));
    }

    public IEnumerator MovePoints(List<int> oldList, List<int> newList, int maxAbility) => Morph(oldList, newList);
}
