/*
 * Describes waves of creatures as plain data, from which units are set up later. A wave is made
 * with Of and holds Property objects, which combine a species record, a profile's moves and the
 * stats worked out for a card. Describe does the whole job: it looks up the species, builds body
 * and moves through CreateFromMem, then adds stats through one of the SetAbilityInfo overloads.
 * CreateFromFile reads a complete profile instead, without species record or stats. NumberEnemies
 * has to run on finished waves, since it counts their creatures.
 */
namespace Fernreach.Client.Battle.Control;

/// <summary>The creatures of one wave, described before their units are made.</summary>
public class JxBattleWaveInfo
{
    private const int FirstEnemyProfileId = 10001;

    public int m_id;
    public int m_index;
    public string v_PlayerName = "";
    public List<Property> m_characterList = [];

    public static JxBattleWaveInfo Of(int index, params IEnumerable<Property> creatures) =>
        new()
        {
            m_id = index,
            m_index = index,
            m_characterList = [.. creatures],
        };

    /// <summary>Gives the enemies of a battle running profile ids, from one wave to the next.</summary>
    public static void NumberEnemies(List<JxBattleWaveInfo> waves)
    {
        // The count runs on across waves: with two creatures in the first and one in the second,
        // the ids are 10001, 10002 and 10003. An earlier m_id is overwritten.
        foreach (var (i, creature) in waves.SelectMany(wave => wave.m_characterList).Index())
            creature.m_id = FirstEnemyProfileId + i;
    }

    /// <summary>What a unit is set up from: a creature's records, stats and moves.</summary>
    public class Property : JxCharacterProfile
    {
        public int m_standPos;
        public string m_prefabName = "";
        public string m_characterName = "";
        public string m_iconName = "";

        /// <summary>Width and height; zero leaves the model's own size.</summary>
        public Vector2 m_bodyHeight;
        public JxCharacterAbility m_ability = new();

        /// <summary>The caller's own record, into which the end of the battle writes.</summary>
        public Card m_cardInfo = null!;
        public JxLocalCharacterInfo m_localCharacter = null!;
        /// <summary>
        /// Stays null for a creature that was described without an enemy row.
        /// </summary>
        public JxLocalEnemyInfo? m_localEnemyInfo;

        private static JxCharacterDataMgr Creatures => JxCharacterDataMgr.SharedInstance;
        /// <summary>
        /// One shared profile of moves, from which the creatures pick theirs by id.
        /// </summary>
        private static Property Common => JxSkillDataMgr.SharedInstance.GetSkillProperty();

        /// <summary>Describes a creature with its own stats or, given an enemy row, with that row's.</summary>
        public static Property Describe(Card card, int standPos, JxLocalEnemyInfo? enemy = null)
        {
            var species = Creatures.GetLocalCharacter(card.cardId)
                ?? throw new KeyNotFoundException($"No species {card.cardId}.");
            var creature = CreateFromMem(species);
            // The SetAbilityInfo overload for an enemy row does not set the model name, so it is
            // set here for both cases.
            creature.m_prefabName = creature.m_iconName = species.m_modelName;
            creature.m_standPos = standPos;
            if (enemy != null)
                creature.SetAbilityInfo(card, enemy);
            else
                creature.SetAbilityInfo(card, species);
            return creature;
        }

        /// <summary>Describes a made-up creature of level 1 and full HP, for a developer's fixed teams.</summary>
        public static Property DescribeTrial(
            string modelName,
            long cardId,
            int standPos,
            params IEnumerable<Equipment> worn
        )
        {
            var species = Creatures.GetLocalCharacter(modelName)
                ?? throw new KeyNotFoundException($"No species has the model {modelName}.");
            var card = new Card
            {
                id = cardId,
                cardId = species.m_id,
                level = 1,
                personalityId = 1,
                star = 1,
                quality = 1,
            };
            card.equipments.AddRange(worn);
            var creature = Describe(card, standPos);
            // The card can be completed only now, because its HP and moves come from the
            // description, which itself needed the card to work out the stats. m_cardInfo is this
            // same object, so the creature sees the values too.
            card.hp = creature.m_ability.m_hp;
            card.skills.AddRange(
                creature
                    .m_skillInfoList.Take(JxSkillDataMgr.CST_MAX_USABLE_SKILL_AMOUNT)
                    .Select(skill => new Skill { skillId = skill.m_id, pp = skill.m_maxPPVal })
            );
            return creature;
        }

        public static Property CreateFromMem(JxLocalCharacterInfo species)
        {
            var creature = new Property();
            creature.SetInfo(Common, species);
            return creature;
        }

        /// <summary>
        /// Takes the moves asked for, in the order of skillIds and whether or not the species can
        /// learn them. Ids missing from the shared profile are passed over, and no emoji list is
        /// copied.
        /// </summary>
        public static Property CreateFromMem(JxLocalCharacterInfo species, List<int> skillIds)
        {
            var creature = new Property();
            creature.SetBody(Common, species);
            creature.m_skillInfoList.AddRange(
                skillIds.SelectMany(id => Common.m_skillInfoList.Where(skill => skill.m_id == id))
            );
            return creature;
        }

        /// <summary>
        /// Leaves m_localCharacter and m_cardInfo null and the stats at their defaults, so these
        /// have to be filled in before a unit is made from it.
        /// </summary>
        public static Property CreateFromFile(string name)
        {
            var creature = new Property();
            creature.SetInfo(JxFileUtils.ReadPbFile(TableFiles.Profile(name)));
            return creature;
        }

        /// <summary>Takes from the profile the moves that the species can learn.</summary>
        public void SetInfo(JxCharacterProfile profile, JxLocalCharacterInfo species)
        {
            SetBody(profile, species);
            // The rows of the grow list come before those of the study list. The order matters to
            // DescribeTrial, which takes only the first few moves as the card's skills.
            var learnable = Creatures
                .GetGrowSkillList(species.m_growSkillReference)
                .Select(row => row.m_skillId)
                .Concat(Creatures.GetStudySkillList(species.m_studySkillReference).Select(row => row.m_skillId));
            foreach (int id in learnable)
            {
                // A move that the profile does not hold is left out. The entry is shared with the
                // profile, not copied, so a change to it shows in both.
                if (profile.m_skillInfoList.Find(skill => skill.m_id == id) is { } known)
                    m_skillInfoList.Add(known);
            }
            emojiList.AddRange(profile.emojiList);
        }

        /// <summary>Copies a whole profile, and completes its moves from the move table.</summary>
        public void SetInfo(JxCharacterProfile profile)
        {
            m_scriptName = profile.m_scriptName;
            m_name = profile.m_name;
            m_element1 = profile.m_element1;
            m_element2 = profile.m_element2;
            m_id = profile.m_id;
            m_hitRate = profile.m_hitRate;
            m_normalAttackAT = profile.m_normalAttackAT;
            m_normalSkillPreAT = profile.m_normalSkillPreAT;
            m_normalSkillAT = profile.m_normalSkillAT;
            m_superSkillPreAT = profile.m_superSkillPreAT;
            m_superSkillAT = profile.m_superSkillAT;
            m_combinationSkillPreAT = profile.m_combinationSkillPreAT;
            m_combinationSkillAT = profile.m_combinationSkillAT;
            m_height = profile.m_height;
            m_bodyHeight = ParseSize(profile.m_height);
            foreach (var skill in profile.m_skillInfoList)
            {
                m_skillInfoList.Add(skill);
                // This works after the Add because the list holds the same object, and so it
                // completes the source profile's entry as well. A move without a row in the table
                // stays as it was read.
                if (JxSkillDataMgr.SharedInstance.GetActiveSkillInfo(skill.m_id) is { } row)
                    JxSkillInfo.SetDataInfo(skill, row, 1);
            }
            m_effectInfoList.AddRange(profile.m_effectInfoList);
            emojiList.AddRange(profile.emojiList);
        }

        /// <summary>An enemy of the enemy table always starts at full HP.</summary>
        public void SetAbilityInfo(Card card, JxLocalEnemyInfo enemyInfo)
        {
            m_localEnemyInfo = enemyInfo;
            m_ability = JxCharacterDataMgr.GetCharacterAbility(card, enemyInfo);
            m_cardInfo = card;
            // Written to the caller's own card, so the HP it had before is lost.
            card.hp = m_ability.m_hp;
            m_characterName = enemyInfo.m_name;
            // The elements follow the pet id of the enemy row, not the card's species, and that id
            // must exist in the species table.
            SetElements(Creatures.GetLocalCharacter(enemyInfo.m_petId)!);
        }

        public void SetAbilityInfo(Card card, JxLocalCharacterInfo species)
        {
            m_ability = JxCharacterDataMgr.GetCharacterAbility(card, species);
            m_prefabName = species.m_modelName;
            m_cardInfo = card;
            // A name on the card wins; null or empty falls back on the species name. Unlike the
            // enemy overload, this one leaves card.hp alone, so a hurt creature stays hurt.
            m_characterName = string.IsNullOrEmpty(card.name) ? species.m_name : card.name;
            SetElements(species);
        }

        public List<JxSkillInfo> GetSkillInfoList(SkillType skillType) =>
            [
                .. m_skillInfoList
                    .Where(skill => skill.m_eSkillType == (int)skillType)
                    .Select(skill => JxSkillInfo.Create(skill)),
            ];

        [Unused]
        public void RemoveSkillByType(SkillType type)
        {
            // Only the first move of the type goes, even if there are more.
            if (m_skillInfoList.Find(skill => skill.m_eSkillType == (int)type) is { } first)
                m_skillInfoList.Remove(first);
        }

        private void SetBody(JxCharacterProfile profile, JxLocalCharacterInfo species)
        {
            m_scriptName = profile.m_scriptName;
            m_name = species.m_name;
            m_localCharacter = species;
            // The width comes from the profile's text and the height from the species: "1.2,0.8"
            // with a species height of 1.5 gives 1.2 by 1.5.
            m_bodyHeight = new(ParseSize(profile.m_height).X, species.m_height);
        }

        private void SetElements(JxLocalCharacterInfo species)
        {
            m_element1 = $"{species.m_elementType1}";
            m_element2 = $"{species.m_elementType2}";
        }

        /// <summary>
        /// Needs exactly two parts: "1.2,0.8" gives (1.2, 0.8), while an empty text, a single
        /// number or three numbers give zero. Empty parts are dropped first, so a trailing comma
        /// makes no difference.
        /// </summary>
        private static Vector2 ParseSize(string text) =>
            text.Split(',', StringSplitOptions.RemoveEmptyEntries) is [var width, var height]
                ? new(JxUtils.ParseFloat(width), JxUtils.ParseFloat(height))
                : Vector2.Zero;
    }
}
