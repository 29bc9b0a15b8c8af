namespace Fernreach.Tables.Growth;

public partial class JxLocalMegaEvoCntx
{
    public CostInfo? Cost(int costId) => m_costInfoList.Find(row => row.m_costId == costId);

    /// <summary>A line that the table lacks has no levels.</summary>
    public LvInfo Line(int lineId) => m_lvInfoList.Find(row => row.m_lvId == lineId) ?? new();

    public partial class LvInfo
    {
        public EffectInfo? At(int level) => effectInfoList.Find(row => row.m_lv == level);

        /// <summary>The effects of levels 0 to <paramref name="level"/>, as far as there is no gap.</summary>
        public List<EffectInfo> InForce(int level) =>
            [
                .. Enumerable
                    .Range(0, Math.Max(0, level + 1))
                    .Select(At)
                    .TakeWhile(row => row != null)
                    .OfType<EffectInfo>(),
            ];

        /// <summary>Applies the effects of one kind to a stat. Percentages add up, and never lower it.</summary>
        public int Raise(int value, int level, MegaEvoEffectType kind)
        {
            var effects = InForce(level, kind).ToLookup(row => row.m_valueType == (int)MegaEvoAddingType.E_PERCENT);
            var share = effects[true].Sum(row => row.m_val - 1);
            return (share > 0 ? (int)((share + 1) * value) : value) + (int)effects[false].Sum(row => row.m_val);
        }

        /// <summary>What is added to the strength factor of every attack. Only the first such effect counts.</summary>
        public float PowerBonus(int level) =>
            (float)(InForce(level, MegaEvoEffectType.E_EX_POWER).FirstOrDefault()?.m_val - 1 ?? 0);

        /// <summary>The characteristic unlocked by a level; 0 for none.</summary>
        public int CharacteristicAt(int level) =>
            (int)(InForce(level, MegaEvoEffectType.E_UNLOCK_CHARACTERISTIC).FirstOrDefault()?.m_val ?? 0);

        /// <summary>Where experience takes a mega form. What is left over at the top is lost.</summary>
        public (int Level, int Exp) Add(int level, int exp, int gained) =>
            Levelling.Add([.. effectInfoList.SkipLast(1).Select(row => row.m_needExp)], level, exp + gained);

        private IEnumerable<EffectInfo> InForce(int level, MegaEvoEffectType kind) =>
            InForce(level).Where(row => row.m_effectType == (int)kind);
    }
}
