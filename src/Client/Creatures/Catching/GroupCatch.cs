namespace Fernreach.Client.Creatures.Catching;

/// <summary>What the windows that catch several creatures at once work out alike.</summary>
public static class GroupCatch
{
    /// <summary>The main screen shows its buttons together with that of the passes, which bring the perk, or to whoever has it.</summary>
    public static bool IsOffered =>
        JxMonthCardDataMgr.Instance.MonthCardFunctionIsOpen(MonthCardPerk.QuickCatch)
        || JxUIDataMgr.Instance.GetActivityOpenLv((int)GameSystem.Passes);

    public static JxLocalInscenseAutoPrice? Prices
    {
        get
        {
            var row = JxCharacterDataMgr
                .SharedInstance.GetLocalInscenseAutoPrice()
                .Find(row => row.m_incenseAutoType == JxLocalInscenseAutoPrice.PatchType);
            if (row == null)
                Log.Error("There is no price for catching a whole patch.");
            return row;
        }
    }

    public static int RarityOf(Enemy enemy) =>
        JxCharacterDataMgr.SharedInstance.GetLocalCharacter(enemy.petId)?.m_rare ?? 0;

    /// <param name="news">Null for the latest that the world has been given.</param>
    public static List<Enemy> InPatch(int grassId, GrassCardInfoSC? news = null) =>
        [
            .. from card in (news ?? JxCharacterControllerMgr.GetCurrentGrasspetMode())?.grassCards ?? []
            where card.grassId == grassId
            select new Enemy
            {
                id = card.id,
                enemyId = card.enemyId,
                petId = card.cardId,
                level = WildCreature.Of(card.enemyId)?.Enemy.m_lv ?? 0,
            },
        ];

    public static List<Enemy> AsCaught(List<Enemy> enemies)
    {
        var caught = enemies.ConvertAll(enemy => CmdSerializer.Copy(enemy));
        caught.ForEach(enemy => enemy.state = (int)WildState.Caught);
        return caught;
    }

    /// <summary>A patch asks no orb for the commonest creatures.</summary>
    public static List<Enemy> NeedingOrbsInPatch(List<Enemy> enemies) =>
        enemies.FindAll(enemy => RarityOf(enemy) >= JxLocalInscenseAutoPrice.FirstOrbRarity);

    public static int GetCost(List<Enemy> enemies) => enemies.Sum(enemy => Prices?.PatchGoldFor(RarityOf(enemy)) ?? 0);

    /// <summary>Nobody is drawn from where the player may not go yet, as they may live in a scene of the story.</summary>
    private static bool IsBeyondClosedRoad(int grassId) =>
        JxSceneMgr.Instance is { } scene
        && scene.GetGrassArea(grassId) is { } patch
        && scene.IsRoadClosed(patch.Position);

    public static void AskAboutSurroundings(JxMainPlayerController player, bool isAwaited = true)
    {
        var request = new IncenseInfoCS();
        float reach = JxPersonalityDataMgr.SharedInstance.Data.m_appearDisInfoList[0].m_moreNearDistance;
        request.infos.AddRange(
            RbMapDataMgr
                .GetGrassAreaListByDist(player.Object.Position, reach)
                .Where(patch => !IsBeyondClosedRoad(patch.grassId))
        );
        HttpMgr.HttpCmdRequest(ProtocolId.E_INSCENSE_INFO_1461, request, needNetWait: isAwaited);
    }
}
