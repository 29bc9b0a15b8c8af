/*
 * Builds the item rows that follow from species and moves, then fills the blanks in the whole item
 * list. Derive inserts one card per species, adds one slate per line of "machines", and only then
 * runs the completing loop, so cards and slates are completed too. Rows from StoneRows, which has
 * a lower Order, are also covered; an item added by a later hook would keep its blanks. Check then
 * tests names, descriptions and the drops behind chests.
 */
namespace Fernreach.Content.Tables.Hooks;

/// <summary>Adds the creature cards and move machines, and completes every item with what follows from other rows.</summary>
public sealed class ItemRows : ITableHook
{
    /// <summary>A species' card has the last digits of the species' id.</summary>
    private const int FirstCardId = 102000000;
    private const int SpeciesIdRange = 100000;

    /// <summary>The icons of the machines follow the order of the elements.</summary>
    private const int FirstMachineIcon = 100100901;
    private const int MachinePricePerQuality = 200;

    /// <summary>After the species, moves and stages.</summary>
    public int Order => 100;

    public void Derive(TableBuild build)
    {
        var items = build.Tables.Items;
        items.m_itemList.InsertRange(
            0,
            build.Tables.Pets.m_characterList.Select(species => build.From(species, Card(species)))
        );
        foreach (var machine in build.Section<Machine>("machines"))
            AddMachine(build, machine);
        foreach (var item in items.m_itemList)
        {
            // Zero means that the row states no icon, and the item's own id serves as one.
            if (item.m_iconName == 0)
                item.m_iconName = item.m_id;
            // The two fields are filled as a pair, so a m_descFake written without a m_nameFake is
            // overwritten.
            if (item.m_nameFake == "")
                (item.m_nameFake, item.m_descFake) = (item.m_name, item.m_desc);
            // An m_itemId of 0 marks an effect written inside its item and not yet linked. It
            // takes the item's id as its own and joins the effect list; an effect that already has
            // an item id is left alone.
            if (item.m_equipEffectInfo is { m_itemId: 0 } effect)
            {
                effect.m_itemId = effect.m_effectId = effect.m_equipBigType = item.m_id;
                effect.m_describe = effect.m_describeFake = item.m_desc;
                effect.m_recommendPets = "0";
                items.m_itemEquipEffectList.Add(build.From(item, effect));
            }
        }
    }

    public void Check(TableBuild build)
    {
        foreach (var item in build.Tables.Items.m_itemList)
        {
            build.Require(item is { m_name: not "", m_desc: not "" }, item, "an item needs a name and a description");
            if (item.Kind is not (ItemType.E_CHEST or ItemType.E_DYNAMIC_CHEST or ItemType.E_EXP_POTION))
                continue;
            // A missing drop counts as zero entries, and Math.Max asks for at least one even when
            // ChestPicks is 0. A chest with 3 picks and 2 entries is reported.
            var entries = build.Tables.Drop(item.m_packageReference)?.m_dropInfoList.Count ?? 0;
            build.Require(entries >= Math.Max(1, item.ChestPicks), item, "its drop is missing or too short");
        }
    }

    /// <summary>
    /// Only the last five digits of the species' id are kept: 100100025 leaves 25 and gives card
    /// 102000025. Two species that agree in those digits would get the same card id.
    /// </summary>
    private static JxLocalItemInfo Card(JxLocalCharacterInfo species) =>
        new()
        {
            m_id = FirstCardId + species.m_id % SpeciesIdRange,
            m_type = (int)ItemType.E_CARD,
            m_name = species.m_name,
            m_desc = $"{species.m_name} joins you.",
            m_iconName = species.m_id,
            m_characterId = species.m_id,
            m_qulity = Math.Clamp(species.m_rare, (int)ItemQuality.E_WHITE, (int)ItemQuality.E_RED),
        };

    /// <summary>
    /// Each slate needs a move of its own. A second line for the same move would overwrite
    /// m_studyMachine, and SlateStudyRows finds a slate's move through that field with First, which
    /// throws when nothing matches.
    /// </summary>
    private static void AddMachine(TableBuild build, Machine machine)
    {
        if (build.Tables.Move(machine.Move) is not { } move)
        {
            build.Report(machine, $"there is no move {machine.Move}");
            return;
        }
        move.m_studyMachine = machine.Id;
        JxLocalItemInfo item = new()
        {
            m_id = machine.Id,
            m_type = (int)ItemType.E_STUDY_MACHINE,
            m_name = $"{move.m_name} Slate",
            m_desc =
                $"\"Use\" it from your bag, and you can teach your creatures {move.m_name} as often as you like. Without that, "
                + "one lesson uses the slate up. Research, \"Slates\", shows who can learn it.",
            m_iconName = FirstMachineIcon + move.m_elementType,
            m_qulity = (int)machine.Quality,
            m_sellPrice = MachinePricePerQuality * (int)machine.Quality,
        };
        build.Tables.Items.m_itemList.Add(build.From(machine, item));
    }

    /// <summary>A line of a "machines" section.</summary>
    private sealed class Machine
    {
        public int Id { get; set; }
        public int Move { get; set; }
        public ItemQuality Quality { get; set; } = ItemQuality.E_BLUE;
    }
}
