/*
 * Tests runes, equipment and recipes in two ways. Some tests join a well-stocked player, arrange
 * the roster or rune bag through a server edit, send requests and compare the outcome; the others
 * walk the game tables alone and check that crafting cannot make gold and that its ingredients can
 * be found. Feed, Fuse, Forge and Resolve only build a request with its id, so a test can send it
 * or list it among those to be refused.
 */
using System.Text.Json;
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Items;

/// <summary>Runes, forging, formulas and the workshop.</summary>
public sealed class CraftingTests : IDisposable
{
    private const int Gold = (int)ItemId.E_GOLD;
    private const int BrightIngot = 100500743;
    private const int IronBracer = 100600001;
    private const int MasterworkBracer = 100630001;
    private const int HornFragment = 100600741;
    private const int HearthBand = 100600110;

    /// <summary>The well-stocked save has 24 runes of each of the first three stars, in that order.</summary>
    private const int RunesPerStar = 24;

    private readonly TestServer _host = new();

    /// <summary>
    /// These are the tables that the running server uses, so rules and checks rest on the same
    /// data.
    /// </summary>
    private GameTables Tables => _host.Server.Dispatcher.Tables;

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Requests_that_break_a_rule_are_refused_and_change_nothing()
    {
        var (player, other) = (_host.Join(PreparedSave.WellStocked), _host.Join(PreparedSave.WellStocked, "Rook"));
        var (runes, card, theirRune, theirCard) = (Runes(player), Leader(player), Runes(other)[0], Leader(other));
        // The names follow the order of the bag: five runes of one star, then index 24, which is
        // the first of two stars.
        var (worn, top, a, b, c, twoStars) = (runes[0], runes[1], runes[2], runes[3], runes[4], runes[RunesPerStar]);
        player.Send(E_EADEAVOR_WEAR_1702, new InlayRuneCS { cardId = card, inlayRuneId = worn });
        other.Send(E_EADEAVOR_WEAR_1702, new InlayRuneCS { cardId = theirCard, inlayRuneId = theirRune });
        _host.Server.Edit(player.PlayerId, owner =>
        {
            // Wearing has taken the first rune out of the bag, so the first one left is top. The
            // edit must come after the wearing, or the wrong rune would be at level 10.
            owner.Get<RuneBag>().State.Unworn[0].runeLevel = 10;
            // Without this formula, composing the band must be refused, though the save would
            // otherwise know it.
            owner.Get<FormulaBook>().State.Known.Remove(HearthBand);
            owner.Get<Roster>().Edit(card).equipments.Add(new() { itemId = MasterworkBracer, pos = 1 });
        });
        // Taken after the setup, so that only the requests can make a difference. They probe each
        // rule at its edges: Fuse for two stars gets two runes, four, a repeated one, a worn one
        // and one of the wrong star, and Forge gets 0, -1, 21 and int.MaxValue.
        var before = Belongings(player);
        (ProtocolId, object)[] requests =
        [
            (E_EADEAVOR_WEAR_1702, new InlayRuneCS { cardId = card, inlayRuneId = Runes(other)[0] }),
            (E_EADEAVOR_WEAR_1702, new InlayRuneCS { cardId = theirCard, inlayRuneId = a }),
            (E_EADEAVOR_GETDOWN_1703, new TakeRuneCS { takeRuneIds = theirRune }),
            (E_EADEAVOR_GETDOWN_1703, new TakeRuneCS { takeRuneIds = a }),
            (E_EADEAVOR_OneKey_1705, new OneKeyInlayRuneCS { cardId = theirCard }),
            Feed(a),
            Feed(a, a),
            Feed(a, b, b),
            Feed(a, b, worn),
            Feed(top, a),
            Feed(theirRune, a),
            Fuse(1),
            Fuse(6, a, b, c),
            Fuse(2, a, b),
            Fuse(2, a, b, c, top),
            Fuse(2, a, b, b),
            Fuse(2, a, b, worn),
            Fuse(2, a, b, twoStars),
            Forge(BrightIngot, 0),
            Forge(BrightIngot, -1),
            Forge(BrightIngot, 21),
            Forge(BrightIngot, int.MaxValue),
            Forge(IronBracer, 1),
            (E_MATERIALCOMPOUND_260001, new FormulaComposeCS { id = HearthBand }),
            Resolve(IronBracer, 0),
            Resolve(IronBracer, 61),
            Resolve(HornFragment, 1),
            (E_BELONGING_COMPOUND_251120, new EquipmentComposCS { itemId = MasterworkBracer }),
            (E_BELONGING_STRENGTHEN_251121, new EquipmentStrengthen1CS { id = card, itemId = MasterworkBracer }),
            (E_BELONGING_STRENGTHEN_251121, new EquipmentStrengthen1CS { id = card, itemId = IronBracer }),
            (E_BELONGING_STRENGTHEN_251121, new EquipmentStrengthen1CS { id = theirCard, itemId = IronBracer }),
        ];

        // Any refusal text will do here; what counts is that no request is accepted.
        Assert.All(requests, request => Assert.NotEmpty(player.Refused(request.Item1, request.Item2)));
        Assert.Equal(before, Belongings(player));
        // A refusal must come from a rule. A request that made the server fail inside would leave
        // an error here.
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void A_worn_rune_passes_several_levels_and_its_wearer_is_sent_before_the_list()
    {
        var player = _host.Join(PreparedSave.WellStocked);
        var runes = Runes(player);
        player.Send(E_EADEAVOR_WEAR_1702, new InlayRuneCS { cardId = Leader(player), inlayRuneId = runes[0] });

        // 20 + 20 + 40 leave the first three levels, which take 10, 20 and 30.
        var (id, request) = Feed(runes[0], runes[1], runes[2], runes[RunesPerStar]);
        var rune = player.Ask<StrengthenRuneSC>(id, request).rune!;

        // The first three levels take 60 of the 80, which leaves 20 at level 4.
        Assert.Equal((4, 20), (rune.runeLevel, rune.runeExp));
        // The answer comes first, then the wearer, then the rune list. Other frames are filtered
        // out, so they may lie between.
        Assert.Equal(
            [id, E_GET_CHARACTER_LIST_1401, E_EADEAVOR_GETLIST_1701],
            player
                .Frames.Select(frame => frame.Id)
                .Where(sent => sent is E_EADEAVOR_STRONG_1704 or E_GET_CHARACTER_LIST_1401 or E_EADEAVOR_GETLIST_1701)
        );
    }

    [Fact]
    public void One_key_prefers_those_equal_runes_that_complete_a_suit()
    {
        // Three of one suit, and two equal runes for a fourth slot, of which the one that is worn is of another suit.
        const int Worn = 101000202;
        int[] kinds = [101000101, 101000103, 101000106, 101000102, Worn];
        var player = _host.Join(PreparedSave.WellStocked);
        _host.Server.Edit(player.PlayerId, owner =>
        {
            var spare = owner.Get<RuneBag>().State.Unworn;
            // Removing the other kinds leaves one key no choice beyond the one under test.
            spare.RemoveAll(rune => !kinds.Contains(rune.runeId));
            var worn = spare.Single(rune => rune.runeId == Worn);
            spare.Remove(worn);
            // The rune moves from the bag to the first card, so it is held in one place only, and
            // one key has to take it off again.
            owner.Get<Roster>().All[0].runes.Add(worn);
        });

        player.Send(E_EADEAVOR_OneKey_1705, new OneKeyInlayRuneCS { cardId = Leader(player) });

        // The only rune left in the bag is the one that was worn, which shows that it was
        // exchanged for its equal from the suit.
        _host.Server.Edit(player.PlayerId, owner =>
            Assert.Equal(Worn, Assert.Single(owner.Get<RuneBag>().State.Unworn).runeId)
        );
    }

    [Fact]
    public void One_key_leaves_no_rune_that_would_bring_more_power()
    {
        var player = _host.Join(PreparedSave.WellStocked);
        var leader = Leader(player);
        // Well trained runes of one star surpass fresh ones of three.
        _host.Server.Edit(player.PlayerId, owner =>
        {
            var spare = owner.Get<RuneBag>().State.Unworn;
            spare.FindAll(rune => Tables.Runes.Kind(rune.runeId)!.m_runeStar == 1).ForEach(rune => rune.runeLevel = 10);
            // Dropping every rune whose id divides by three makes the supply uneven, so the best
            // choice is not the same pattern in each slot.
            spare.RemoveAll(rune => rune.id % 3 == 0);
        });

        player.Send(E_EADEAVOR_OneKey_1705, new OneKeyInlayRuneCS { cardId = leader });

        var (chosen, power) = (Worn(), Power());
        // The list of spares is fetched once, before the loop, so the exchanges made inside it do
        // not disturb the walk.
        foreach (var spare in Runes(player))
        {
            Wear(spare);
            Assert.True(Power() <= power, $"Rune {spare} brings more power.");
            // Puts back the rune that the spare pushed out, so each spare is measured against the
            // same choice. Single also fails if the spare pushed out nothing, which would mean
            // that one key had left a slot empty.
            Wear(chosen.Except(Worn()).Single());
        }
        player.Send(E_EADEAVOR_OneKey_1705, new OneKeyInlayRuneCS { cardId = leader });
        // A second use must settle on the same runes; they are sorted because only the choice
        // matters, not its order.
        Assert.Equal(chosen.Order(), Worn().Order());

        void Wear(long rune) =>
            player.Send(E_EADEAVOR_WEAR_1702, new InlayRuneCS { cardId = leader, inlayRuneId = rune });
        List<long> Worn() => Read(card => card.runes.ConvertAll(rune => rune.id));
        int Power() => Read(Tables.PowerOf);
        // Carries a value out of the edit, where the card can be reached, so that it can be
        // compared outside.
        T Read<T>(Func<Card, T> read)
        {
            T result = default!;
            _host.Server.Edit(player.PlayerId, owner => result = read(owner.Get<Roster>().Owned(leader)));
            return result;
        }
    }

    /// <summary>If every step loses worth at the best price that is paid for each thing, no round of steps makes gold.</summary>
    [Fact]
    public void Whatever_is_made_or_broken_down_is_worth_less_than_what_it_took()
    {
        var items = Tables.Items;
        // Gold counts as 1 apiece and everything else at its price, which puts both sides of a
        // recipe in the same unit.
        long Worth(IEnumerable<(int Id, int Count)> stacks) =>
            stacks.Sum(stack => stack.Count * (stack.Id == Gold ? 1 : PriceOf(Tables.Item(stack.Id)!)));
        // A binding item is valued at its sell price, any other at what the bot traders would give
        // for it.
        long PriceOf(JxLocalItemInfo item) =>
            item.m_isBinding ? item.m_sellPrice : BotTraders.Worth(item, 1, 0, AuctionTerms.FairPercent);
        // The comparison is strict: a recipe that takes 100 and gives 100 fails as well, since it
        // could be repeated at no cost.
        void Loses(List<(int, int)> takes, List<(int, int)> gives) =>
            Assert.True(Worth(gives) < Worth(takes), $"{string.Join(' ', takes)} gives {string.Join(' ', gives)}");

        // The gold for forging belongs to the cost, beside the materials.
        foreach (var row in items.m_forgingList)
            Loses(
                [(Gold, row.m_forgingNeedGold), .. row.m_matItemList.Select(need => (need.m_id, need.m_amount))],
                [(row.m_equipmentId, 1)]
            );
        foreach (var row in items.m_CompositionList)
            Loses(
                [
                    (row.costItemId, row.costNum),
                    .. row.materials.Select(need => (need.m_materialId, need.m_materialNum)),
                ],
                [(row.itemId, 1)]
            );
        foreach (var row in items.m_equipmentDecomposeList)
            Loses([.. row.m_matItemList.Select(need => (need.m_id, need.m_amount))], [(row.m_synthesisId, 1)]);
        foreach (var row in items.m_itemEquipEffectList)
        {
            Loses([(row.m_itemId, 1)], row.DecomposeYield());
            // Only a row with a next grade can be strengthened, and the item itself is part of
            // what the step takes.
            if (row.m_nextGrade > 0)
                Loses([(row.m_itemId, 1), .. row.StrengthenCost()], [(row.m_nextGrade, 1)]);
        }
    }

    [Fact]
    public void Every_rune_and_material_has_a_source_in_ordinary_play()
    {
        var items = Tables.Items;
        // Gathers what forging, decomposition, composition and strengthening ask for, and all the
        // runes. Gold is left out because a strengthening cost may include it and it is no
        // material.
        int[] needed =
        [
            .. Tables.Runes.m_RuneConfig.Select(row => row.m_runeId),
            .. items.m_forgingList.SelectMany(row => row.m_matItemList).Select(need => need.m_id),
            .. items.m_equipmentDecomposeList.SelectMany(row => row.m_matItemList).Select(need => need.m_id),
            .. items.m_CompositionList.SelectMany(row => row.materials).Select(need => need.m_materialId),
            .. items
                .m_itemEquipEffectList.SelectMany(row => row.StrengthenCost())
                .Select(need => need.ItemId)
                .Except([Gold]),
        ];

        // Sources from events do not count, so an item that drops only there fails, as does one
        // with no source at all.
        Assert.All(needed.Distinct(), id =>
            Assert.NotEmpty(Tables.Item(id)!.m_droppingLevelList.Except([(int)ItemSource.Events]))
        );
    }

    /// <summary>
    /// The first rune is the one to be strengthened and the rest are used up; with no others given,
    /// the request carries an empty list.
    /// </summary>
    private static (ProtocolId, object) Feed(long rune, params long[] materials)
    {
        StrengthenRuneCS request = new() { runeId = rune };
        request.useRuneIds.AddRange(materials);
        return (E_EADEAVOR_STRONG_1704, request);
    }

    /// <summary>
    /// The star goes into the request as given and is not checked against the materials, so that
    /// mismatched pairs can be sent.
    /// </summary>
    private static (ProtocolId, object) Fuse(int star, params long[] materials)
    {
        FuseRuneCS request = new() { runeStar = star };
        request.runeId.AddRange(materials);
        return (E_EADEAVOR_Fuse_1706, request);
    }

    private static (ProtocolId, object) Forge(int itemId, int count) =>
        (E_FORGING_EQUIPMENT_1141, new StartForgingCS { itemId = itemId, num = count });

    private static (ProtocolId, object) Resolve(int itemId, int count) =>
        (E_BELONGING_RESOLVE_251119, new EquipmentDisComposCS { itemId = itemId, count = count });

    private static List<long> Runes(TestClient player) =>
        player.Ask<RuneListSC>(E_EADEAVOR_GETLIST_1701).runes.ConvertAll(rune => rune.id);

    /// <summary>
    /// The leader is the first card of the roster, the same one that the edits reach as All[0].
    /// </summary>
    private long Leader(TestClient player)
    {
        long id = 0;
        _host.Server.Edit(player.PlayerId, owner => id = owner.Get<Roster>().All[0].id);
        return id;
    }

    /// <summary>
    /// Text is compared because the lists are live: kept as objects, they would change along with
    /// the player. As elements of an object array, they are each written by their actual type, so
    /// levels and counts show up in the text.
    /// </summary>
    private string Belongings(TestClient player)
    {
        var text = "";
        _host.Server.Edit(player.PlayerId, owner =>
            text = JsonSerializer.Serialize<object[]>([
                owner.Get<Inventory>().State.Counts,
                owner.Get<RuneBag>().State.Unworn,
                owner.Get<Roster>().All,
            ])
        );
        return text;
    }
}
