/*
 * Brings an existing creature record up to date in place, so that code holding a reference to it
 * sees the new values without being given another object. Copy assigns the single values one by
 * one and refills the lists through Replace. Nothing is copied by itself: a new field of the
 * record that changes with growth needs its own line here, or the target keeps its old value.
 */
namespace Fernreach.Client.Creatures.Store;

/// <summary>The fields of a creature record that change as it grows. Its identity, gender and lock are not among them.</summary>
internal static class CardState
{
    /// <summary>The lists stay the target's own; their elements are shared with the source.</summary>
    public static void Copy(Card from, Card to)
    {
        // This guards the data, not only the time: with one record on both sides, Replace would
        // clear each list and then add from the same, now empty, list.
        if (ReferenceEquals(from, to))
            return;
        to.cardId = from.cardId;
        to.exp = from.exp;
        to.star = from.star;
        to.starNode = from.starNode;
        to.level = from.level;
        to.strengthenExp = from.strengthenExp;
        to.strengthenLevel = from.strengthenLevel;
        to.following = from.following;
        to.quality = from.quality;
        to.individualAbilityResetTimes = from.individualAbilityResetTimes;
        to.name = from.name;
        to.hp = from.hp;
        to.personalityId = from.personalityId;
        to.awakenLevel = from.awakenLevel;
        to.hpMaxAdd = from.hpMaxAdd;
        to.physicalDamageAdd = from.physicalDamageAdd;
        to.physicalDefenceAdd = from.physicalDefenceAdd;
        to.specialDamageAdd = from.specialDamageAdd;
        to.specialDefenceAdd = from.specialDefenceAdd;
        to.speedAdd = from.speedAdd;
        to.skillStrengthAdd = from.skillStrengthAdd;
        to.characteristicId = from.characteristicId;
        to.hpAddValue = from.hpAddValue;
        to.physicalDamageAddValue = from.physicalDamageAddValue;
        to.physicalDefenceAddValue = from.physicalDefenceAddValue;
        to.specialDamageAddValue = from.specialDamageAddValue;
        to.specialDefenceAddValue = from.specialDefenceAddValue;
        to.speedAddValue = from.speedAddValue;
        to.awakenExp = from.awakenExp;
        to.branchId = from.branchId;
        to.zSkillGrade = from.zSkillGrade;
        to.inHatch = from.inHatch;
        to.hatchTimes = from.hatchTimes;
        to.addHatchTimes = from.addHatchTimes;
        to.isHatch = from.isHatch;
        to.height = from.height;
        to.weight = from.weight;
        to.effects = from.effects;
        to.remainAbilityNum = from.remainAbilityNum;
        to.hardAbilityCapped = from.hardAbilityCapped;
        to.starCapped = from.starCapped;
        to.qualityCapped = from.qualityCapped;
        to.individualAbilityCapped = from.individualAbilityCapped;
        to.extraPP = from.extraPP;
        to.megaCardId = from.megaCardId;
        to.zSkillPP = from.zSkillPP;
        // The lists are refilled from here on. Assigning them would leave both records with one
        // list, and entries added to either would appear in both.
        Replace(to.legendQuest, from.legendQuest);
        Replace(to.ability, from.ability);
        Replace(to.fettersbattleAttributeAdd, from.fettersbattleAttributeAdd);
        Replace(to.individualAbility, from.individualAbility);
        Replace(to.skills, from.skills);
        Replace(to.hardAbility, from.hardAbility);
        Replace(to.individualAbilitiesHistory, from.individualAbilitiesHistory);
        Replace(to.equipments, from.equipments);
        Replace(to.buff, from.buff);
        Replace(to.runes, from.runes);
        Replace(to.megaInfo, from.megaInfo);
        Replace(to.zSkillBuffIds, from.zSkillBuffIds);
    }

    /// <summary>
    /// Both lists must exist and be different objects, since the target is emptied before the
    /// source is read. An empty source leaves the target empty.
    /// </summary>
    private static void Replace<T>(List<T> list, List<T> entries)
    {
        list.Clear();
        list.AddRange(entries);
    }
}
