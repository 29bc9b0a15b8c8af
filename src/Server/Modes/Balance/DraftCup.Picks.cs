/*
 * Shows, rerolls and takes the draft offers of the open run, then settles the moves of the
 * creatures picked. Offers is one flat list with PerPick places for each pick, and the number of
 * picks made so far tells which group is current. Reroll and Pick therefore go through RunAtPick
 * first, while SetMoves may come for any creature already picked.
 */
namespace Fernreach.Server.Modes.Balance;

// The offers of a run are dealt with the entry, so that leaving and coming back changes nothing.
public sealed partial class DraftCup
{
    private const int PerPick = JxJdlsData.OffersPerPick;

    [Handles(ProtocolId.E_JDLS_PVP_251126)]
    private GetRandomCardListInfoSC ListOffers()
    {
        var reply = new GetRandomCardListInfoSC();
        reply.randomCard.AddRange(OpenRun.Offers);
        return reply;
    }

    [Handles(ProtocolId.E_JDLS_PVP_251127)]
    private void Reroll(RefreshRandomCardListInfoCS request)
    {
        var run = RunAtPick(request.groupId);
        Get<Inventory>().Charge(ItemId.E_CRYSTAL, Rules.RefreshPrice(run.Rerolls++));
        // Only the current group is overwritten: with three offers a pick, group 2 fills places 6
        // to 8. The species in all the run's offers are barred from the new deal, the three being
        // replaced included.
        foreach (var (place, offer) in Deal(PerPick, run.Offers).Index())
            run.Offers[request.groupId * PerPick + place] = offer;
        Push(ProtocolId.E_JDLS_PVP_251126, ListOffers());
    }

    [Handles(ProtocolId.E_JDLS_PVP_251128)]
    private SelectCardSC Pick(SelectCardCS request)
    {
        var run = RunAtPick(request.groupId);
        Require(request.cardIndex is >= 0 and < PerPick, "That creature is not on offer.");
        run.Picks.Add(run.Offers[request.groupId * PerPick + request.cardIndex]);
        var reply = new SelectCardSC();
        reply.card.AddRange(run.Picks);
        return reply;
    }

    /// <summary>The request names the creature by its place among the picks.</summary>
    [Handles(ProtocolId.E_JDLS_PVP_251129)]
    private SelectCardSkillSC SetMoves(SelectCardSkillCS request)
    {
        var picks = OpenRun.Picks;
        Require(request.cardId >= 0 && request.cardId < picks.Count, "You have not picked that creature.");
        var card = picks[(int)request.cardId];
        Require(!card.select, "Its moves are settled for this run.");
        var moves = TableText.Numbers(request.skills ?? "", ',');
        Require(moves.Count == JxLocalCharacterList.MaxMoves, "Choose four moves.");
        Get<LentCreatures>().Teach(card, moves);
        // Set after Teach, so moves that it refuses leave the creature open to another choice.
        card.select = true;
        var reply = new SelectCardSkillSC();
        reply.card.AddRange(picks);
        return reply;
    }

    private DraftRun RunAtPick(int pick)
    {
        // A request repeated after its pick has gone through names an old group and is refused,
        // and so is one for a seventh pick.
        Require(pick == OpenRun.Picks.Count && pick < FormationText.Places, "That is not the pick you are at.");
        return OpenRun;
    }

    /// <summary>No species comes twice, nor any of those already on the table.</summary>
    private List<Card> Deal(int count, List<Card> dealt)
    {
        var lender = Get<LentCreatures>();
        var species = lender.SpeciesIn(TypedConstant.DraftPool).Except(dealt.Select(card => card.cardId));
        return [.. lender.Draw(species, count).Select(lender.Lend)];
    }
}
