/*
 * Walks the items that have an equip effect and builds a chain of grades from each plain one.
 * Derive writes the link and its cost on the lower grade, while Raise makes the higher one as a
 * changed copy. Raise also requires the percentages in the description to occur in the effect, so
 * that both rise together. The first line of the section stands for the plain item, and only its
 * returns are used.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using ProtoBuf;

namespace Fernreach.Content.Items;

/// <summary>
/// Says what every held item breaks down into, and adds the higher grades of those whose description states a
/// percentage. Each grade raises those percentages, in the text and in the effect alike.
/// </summary>
public sealed partial class HeldGradeRows : ITableHook
{
    private const int IdsPerGrade = 10_000;
    private const int PricePerGrade = 200;

    /// <summary>A grade adds this share of the plain number, and at least one percent.</summary>
    private const float StepShare = 0.2f;

    /// <summary>After the items are completed, which makes a plain item's id that of its family.</summary>
    public int Order => 110;

    public void Derive(TableBuild build)
    {
        var grades = build.Section<Grade>("heldGrades");
        var items = build.Tables.Items;
        // FindAll returns a list of its own, so new grades can be added to m_itemList inside the
        // loop and are not raised in turn. With no grades it is empty, and grades[0] is not
        // reached.
        foreach (var plain in items.m_itemList.FindAll(item => item.m_equipEffectInfo != null && grades.Count > 0))
        {
            var effect = plain.m_equipEffectInfo!;
            effect.m_decomposeGet = Stacks(grades[0].Returns, plain);
            for (var grade = 1; grade < grades.Count && Percentage().IsMatch(plain.m_desc); grade++)
            {
                var item = build.From(plain, Raise(build, plain, grade, grades[grade]));
                (effect.m_nextGrade, effect.m_strengthenCost) = (item.m_id, Stacks(grades[grade].Cost, plain));
                // The next pass links from this grade; the last one keeps the 0 and the empty cost
                // that Raise gave it.
                effect = item.m_equipEffectInfo!;
                items.m_itemList.Add(item);
                items.m_itemEquipEffectList.Add(build.From(plain, effect));
            }
        }
    }

    [GeneratedRegex(@"\d+(?=%)")]
    private static partial Regex Percentage();

    private static JxLocalItemInfo Raise(TableBuild build, JxLocalItemInfo plain, int grade, Grade source)
    {
        // Copied from the plain item and not from the grade below, so the steps add up without
        // compounding.
        var item = Serializer.DeepClone(plain);
        var effect = item.m_equipEffectInfo!;
        HashSet<int> unmatched = [.. Percentage().Matches(plain.m_desc).Select(PercentOf)];
        HashSet<int> stated = [.. unmatched];

        // At grade 2, 10% gains 2 x 2 and becomes 14%; 1% would round to a step of 0, gets 1
        // instead, and becomes 3%.
        int Stronger(int percent) => percent + grade * Math.Max(1, (int)MathF.Round(percent * StepShare));
        float Raised(float share)
        {
            var percent = (int)MathF.Round(share * 100);
            unmatched.Remove(percent);
            return stated.Contains(percent) ? Stronger(percent) / 100f : share;
        }

        foreach (var shares in (List<float>[])[effect.m_abilityIncPercents, effect.m_speParaList])
            for (var index = 0; index < shares.Count; index++)
                shares[index] = Raised(shares[index]);
        effect.m_buffHitRate = Raised(effect.m_buffHitRate);
        // This is a multiplier, so only the part above 1 is a share: 1.15 is matched as 15% and
        // becomes 1.18 at grade 1.
        if (effect.m_skillIncreaseCoe > 1)
            effect.m_skillIncreaseCoe = 1 + Raised(effect.m_skillIncreaseCoe - 1);
        build.Require(unmatched.Count == 0, plain, "its description states a percentage that its effect lacks");

        effect.m_itemId = effect.m_effectId = item.m_id = plain.m_id + IdsPerGrade * grade;
        item.m_name = item.m_nameFake = $"{source.Prefix} {plain.m_name}";
        item.m_desc = item.m_descFake = Percentage().Replace(plain.m_desc, match => $"{Stronger(PercentOf(match))}");
        item.m_sellPrice += PricePerGrade * grade;
        effect.m_describe = effect.m_describeFake = item.m_desc;
        (effect.m_strengtheningGrade, effect.m_nextGrade, effect.m_strengthenCost) = (grade, 0, "");
        effect.m_decomposeGet = Stacks(source.Returns, plain);
        return item;
    }

    private static int PercentOf(Match match) => int.Parse(match.Value, CultureInfo.InvariantCulture);

    private static string Stacks(List<JxLocalEquipmentForging.MaterialItem> stacks, JxLocalItemInfo item)
    {
        // Two steps above green doubles the amounts and three triples them; one step above, green
        // itself and anything lower leave them as written.
        var times = Math.Max(1, item.m_qulity - (int)ItemQuality.E_GREEN);
        return string.Join('|', stacks.Select(stack => $"{stack.m_id};{stack.m_amount * times}"));
    }

    /// <summary>A line of the "heldGrades" section.</summary>
    private sealed class Grade
    {
        public string Prefix { get; set; } = "";
        public List<JxLocalEquipmentForging.MaterialItem> Cost { get; } = [];
        public List<JxLocalEquipmentForging.MaterialItem> Returns { get; } = [];
    }
}
