/*
 * Walks the hero through a map by guided movement until nothing is left to pick up, then on
 * through the portal to the next map. Each row starts its own game in its own area, so a broken
 * link shows up alone and does not stop the others. Fetch makes one walk and reports whether the
 * number of items fell; where it did not, the test opens a barrier and tries once more.
 */
namespace Fernreach.Journeys.World;

public sealed class TourJourneys
{
    private const float Patience = 90;

    private static JxMainPlayerController Hero => JxMainPlayerController.SharedInstance!;

    private static JxPickUpItemController[] Finds => [.. Scene.FindAll<JxPickUpItemController>()];

    [Theory]
    [InlineData(110600001, 110700001)]
    [InlineData(110700001, 110700002)]
    [InlineData(110700002, 110600003)]
    [InlineData(110600003, 110700003)]
    [InlineData(110700003, 110700005)]
    [InlineData(110700005, 110600004)]
    [InlineData(110600004, 110700004)]
    [InlineData(110700004, 110600004)]
    public void Guided_walks_fetch_every_item_of_a_map_and_lead_on_to_the_next(int area, int next)
    {
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            player.Get<Whereabouts>().MoveTo(area);
            // Battle NPCs are marked as passed before the start, in the save and not on the
            // client, so the walks are made with those fights already won.
            foreach (
                var npc in player
                    .Get<StageProgress>()
                    .Call.Tables.Scene.m_NpcList.Where(npc => npc.m_type == (int)NpcType.NpcType_Battle)
            )
                player.Get<StageProgress>().EditLevel(npc.m_id).passed = true;
        });
        // The counter is the number of items that should remain. The scene is searched anew for
        // each walk, so the first item found is one not yet fetched, and a turn that removes
        // nothing fails after its second attempt.
        for (int left = game.OnFoot().Read(() => Finds.Length); left > 0; left--)
        {
            if (!Fetch(game, left))
            {
                game.WalkTo(game.Read(() => Scene.Find<UIInteractiveBarrier>()!.Object.Position), within: 1.8f)
                    .Click("Interact")
                    .Pass(1.5f);
                Assert.True(Fetch(game, left));
            }
        }

        Assert.True(game.Read(() => JxSceneDataMgr.SeekTransmitPos(next)));
        game.WaitFor(() => JxSceneDataMgr.currentSceneId == next, Patience).OnFoot();
    }

    /// <returns>False when the walk ends short of the item, as it does at a barrier.</returns>
    private static bool Fetch(Game game, int left) =>
        game.Run(() => Hero.MoveToTarget(Finds[0].Object))
            .WaitFor(() => Hero.CheckState(CharacterState.IDLE), Patience)
            .OnFoot()
            .Read(() => Finds.Length < left);
}
