namespace Fernreach.Server.Creatures;

public sealed partial class Roster
{
    public const int MaxIndividualValue = 31;

    private const int Breedings = 3;

    /// <summary>How far an individual's height and weight may lie from those of its species.</summary>
    private const float BuildSpread = 0.1f;

    /// <summary>A new individual that belongs to nobody yet: it has no id, and knows the latest moves of its level.</summary>
    public Card Roll(int speciesId, int level)
    {
        var species = Species(speciesId);
        var natures = Tables.Pets.m_personalityList;
        var build = 1 + BuildSpread * (2 * Random.NextSingle() - 1);
        var card = new Card
        {
            cardId = speciesId,
            level = Math.Clamp(level, 1, JxLocalCharacterList.MaxLevel),
            star = 1,
            quality = (int)CreatureQuality.E_WHITE,
            gender = species.m_isNullSex ? 0 : (int)(Random.Next(2) == 0 ? SexType.E_MALE : SexType.E_FEMALE),
            personalityId = natures.ElementAtOrDefault(Random.Next(natures.Count))?.m_personalityId ?? 0,
            characteristicId = RollCharacteristic(species),
            individualAbilityCapped = MaxIndividualValue,
            hatchTimes = Breedings,
            height = species.m_height * build,
            weight = species.m_weight * build,
        };
        card.individualAbility.AddRange(JxLocalAbilityInfo.Of(_ => Random.Next(MaxIndividualValue + 1)).ToList());
        card.hardAbility.AddRange(JxLocalAbilityInfo.Of(_ => 0).ToList());
        GrowInto(card, Tables.Pets.LatestMoves(species, card.level).AsEnumerable().Reverse());
        card.hp = Tables.StatsOf(card).m_hp;
        return card;
    }

    /// <summary>The individual that a wild enemy becomes when it is caught.</summary>
    public Card Roll(Enemy wild)
    {
        var card = Roll(wild.petId, wild.level);
        (card.gender, card.personalityId) = (wild.gender, wild.personalityId);
        card.individualAbility.Clear();
        card.individualAbility.AddRange(
            JxLocalAbilityInfo.Of(stat => StatModel.ValueOf(wild.individualAbility, stat)).ToList()
        );
        card.hp = Tables.StatsOf(card).m_hp;
        return card;
    }

    /// <summary>One of a species' characteristics, by their weights; 0 if it has none.</summary>
    public int RollCharacteristic(JxLocalCharacterInfo species)
    {
        var choices = Tables.Pets.CharacteristicsOf(species);
        var ticket = Random.Next(choices.Sum(choice => choice.m_weight));
        return choices.Find(choice => (ticket -= choice.m_weight) < 0)?.m_characteristicId ?? 0;
    }

    /// <summary>
    /// Lets a creature learn moves by itself while it has room. An attack comes before the first weaker one, since auto-play
    /// takes the first of those that work alike; else the order stays as it is, for its keeper may have chosen it.
    /// </summary>
    public void GrowInto(Card card, IEnumerable<int> moveIds)
    {
        var species = Species(card.cardId);
        foreach (var id in moveIds)
        {
            int known = card.skills.Count;
            Learn(card, [id]);
            if (card.skills.Count == known)
                continue;
            var learnt = card.skills[^1];
            var place = card
                .skills.Where(move => move.@using && Strength(move) > 0 && Strength(move) < Strength(learnt))
                .Select(move => move.order)
                .DefaultIfEmpty(learnt.order)
                .Min();
            card.skills.FindAll(move => move.@using && move.order >= place).ForEach(move => move.order++);
            learnt.order = place;
        }

        float Strength(Skill move) => Tables.Move(move.skillId)?.StrengthFor(species) ?? 0;
    }

    /// <summary>Puts moves that a creature does not know into its free places, as far as there are any.</summary>
    public void Learn(Card card, IEnumerable<int> moveIds)
    {
        foreach (var move in moveIds.Select(Tables.Move).OfType<JxLocalActiveSkillInfo>())
        {
            var inUse = card.skills.FindAll(known => known.@using);
            if (inUse.Count >= JxLocalCharacterList.MaxMoves || card.skills.Exists(known => known.skillId == move.m_id))
                continue;
            var order = inUse.Select(known => known.order).DefaultIfEmpty().Max() + 1;
            card.skills.Add(
                new()
                {
                    skillId = move.m_id,
                    level = 1,
                    pp = move.m_ppVal,
                    @using = true,
                    order = order,
                }
            );
        }
    }
}
