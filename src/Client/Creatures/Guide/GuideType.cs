namespace Fernreach.Client.Creatures.Guide;

/// <summary>The tabs of the guide. The values are the ids of their rows.</summary>
public enum GuideType
{
    GetMoney = 190100001,
    StrengthenPet = 190100002,
    GetPet = 190100003,
    GetSkill = 190100004,
    GetSource = 190100005,
    SkillDesc = 190100006,
    None = 190100007,
}
