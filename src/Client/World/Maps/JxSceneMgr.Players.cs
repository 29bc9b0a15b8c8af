/*
 * Keeps the figures of other players in step with what the server reports. UpdatePlayer asks for
 * positions; UpdateOtherPlayerInfo applies a position list, makes figures for newcomers and
 * requests their looks, which UpdatePlayerShowInfo then puts on them. Team changes move a figure
 * between the scene dictionary, whose members walk by polled positions, and the team dictionary,
 * whose members follow a captain. Code that does not care which one holds a player goes through
 * FigureOf, and removal goes through RemovePlayer so that followers leave with their captain.
 */
namespace Fernreach.Client.World.Maps;

// The other players of the scene. Those who follow a captain are kept apart, because they ignore their own positions.
public sealed partial class JxSceneMgr
{
    private readonly Dictionary<int, JxOtherPlayerController> m_ScenePlayerDict = [];
    /// <summary>
    /// A member can be in here before its looks are known; its GetPlayerInfo is then null, and
    /// UpdateOtherPlayerInfo asks for them once the player is listed.
    /// </summary>
    private readonly Dictionary<int, JxOtherPlayerController> m_SceneTeamMemberDict = [];

    /// <summary>True until it is known who else is here.</summary>
    public bool GetIsFirstLoadPlayer { get; private set; } = true;

    private static int OwnId => JxPlayer.sharedInstance.GetId();

    /// <summary>The species that a mount shows as; 0 for an unknown mount.</summary>
    public static int MountCreatureOf(int mountId) =>
        JxPersonalityDataMgr.SharedInstance.MountLocalInfos.Find(mount => mount.m_mountId == mountId)?.m_petId ?? 0;

    public JxOtherPlayerController? GetControllerById(int playerId) => m_ScenePlayerDict.GetValueOrDefault(playerId);

    public JxOtherPlayerController? GetTeamMeberById(int playerId) => m_SceneTeamMemberDict.GetValueOrDefault(playerId);

    /// <summary>
    /// Also destroys the figure and those of its followers; an unknown id does nothing.
    /// </summary>
    public void DeleSceneControllById(int playerId) => RemovePlayer(m_ScenePlayerDict, playerId);

    [Unused]
    public void ReqTeamInfoMsg() => GetIsFirstLoadPlayer = false;

    /// <summary>Moves the players who are shown, removes those who have left, and asks what newcomers look like.</summary>
    public void UpdateOtherPlayerInfo(List<PlayerPosInfo>? positions)
    {
        // Nobody listed means that nobody else is here, so the scene players go and no looks are
        // requested.
        if (positions is null or [])
        {
            GetIsFirstLoadPlayer = false;
            RemoveScenePlayers();
            return;
        }
        ClearPlayer(positions);
        // While others are hidden, those who left are still removed above, but nobody is moved or
        // added.
        if (!JxSceneDataMgr.isShowAll)
            return;

        var request = new GetScenePlayerInfoCS();
        foreach (var position in positions)
        {
            // Say 5 is shown, 8 is unknown and 9 is a team member with known looks. Then 5 is
            // moved, 8 gets a figure and has its id put in the request, and 9 is left alone
            // because its captain leads it.
            if (GetControllerById(position.id) is { } shown)
                shown.UpdatePosition(position);
            else if (GetTeamMeberById(position.id) is not { } member)
                CreateCharacter(position, request.playerId);
            // A captain's map has a place for the mate, who may come to it much later.
            else if (member.GetPlayerInfo() == null)
                request.playerId.Add(position.id);
        }
        if (request.playerId.Count > 0)
            HttpMgr.HttpCmdRequest(ProtocolId.E_GetScenePlayerInfoCS_2002, request);
    }

    public void UpdatePlayerShowInfo(List<PlayerSceneInfo> players)
    {
        GetIsFirstLoadPlayer = false;
        foreach (var info in players)
        {
            // A reply may name somebody who has no figure any more; that entry has no effect. Only
            // a player in the scene dictionary can act as captain here, and only the first
            // teammate is used.
            var shown = GetControllerById(info.id);
            FigureOf(info.id)?.Init(info);
            if (shown != null && info.teammates is [var mate, ..])
                ShowTeam(shown, mate);
        }
        // Comes after the loop because figures that have just received their looks may hold a
        // title.
        ChangePlayerTitle();
    }

    public JxOtherPlayerController? CreateAddTeamMeber(JxPlayerControllerBase captain, int playerId)
    {
        // Somebody who already follows a captain changes over; a second figure would never be removed.
        if (
            m_ScenePlayerDict.Remove(playerId, out var member)
            || m_SceneTeamMemberDict.TryGetValue(playerId, out member)
        )
            member.SetTeamState(true, false, captain);
        else
            member = JxCharacterControllerMgr.CreateTeamMeberEntity(captain, playerId);
        // For a member who only changed captains the id is already present and TryAdd leaves it as
        // it is. If no figure could be made, nothing is stored and the caller gets null.
        if (member != null)
            m_SceneTeamMemberDict.TryAdd(playerId, member);
        return member;
    }

    /// <summary>
    /// Leaves the team dictionary only once the scene dictionary has taken the figure, so it is
    /// never missing from both. The figure is returned even if the scene already had that id.
    /// </summary>
    public JxOtherPlayerController? MoveMemberToSceneList(int playerId)
    {
        var member = GetTeamMeberById(playerId);
        if (member != null && m_ScenePlayerDict.TryAdd(playerId, member))
            m_SceneTeamMemberDict.Remove(playerId);
        return member;
    }

    public void TeamStateChange(TeamChangeFollowSC change)
    {
        var captain = GetControllerById(change.id);
        // An empty or missing players list means that the team breaks up, and the follower is then
        // named by the first entry of playerId. Otherwise the first player listed joins the
        // captain.
        if (change.players is not [var joiner, ..])
        {
            var leaver = MoveMemberToSceneList(change.playerId.FirstOrDefault());
            captain?.SetTeamState(false, false, null);
            leaver?.SetTeamState(false, false, null);
        }
        else if (captain != null)
        {
            // Must be read before CreateAddTeamMeber, which takes the figure out of the scene
            // dictionary. Somebody already shown keeps the looks they have; anybody else is given
            // them from the message.
            var wasShown = m_ScenePlayerDict.ContainsKey(joiner.id);
            var member = CreateAddTeamMeber(captain, joiner.id);
            if (!wasShown)
                member?.Init(joiner);
            captain.SetTeamState(true, true, null);
        }
    }

    public void ChangeOtherFollowPet(ChangeFollowingPetSC? change)
    {
        if (change != null)
            FigureOf(change.playerId)?.ChangeFollowPet(change.followingPetId);
    }

    /// <summary>
    /// A mount id that is not in the local table becomes creature 0, and that is what ChangeRide
    /// receives.
    /// </summary>
    public void ChangeOtherMountPet(MountSC change) =>
        FigureOf(change.playerId)?.ChangeRide(MountCreatureOf(change.mountingPetId));

    public void ChangeOtherPlayerAvatar(int playerId, string? avatarName)
    {
        if (!string.IsNullOrEmpty(avatarName))
            FigureOf(playerId)?.ChangeAvatar(avatarName);
    }

    public void ChangePlayerShowName(ResetNameSC change) =>
        FigureOf(change.playerId)?.ChangeName(change.resetName ?? "");

    /// <summary>
    /// Makes only the player's own figure, and only if there is none yet. Other players in the list
    /// are ignored here, as their figures come from positions.
    /// </summary>
    private static void CreateCharacter(PlayerSceneInfo info)
    {
        if (info.id == OwnId && JxMainPlayerController.SharedInstance == null)
            JxCharacterControllerMgr.CreateMainPlayerEntity(info);
    }

    /// <summary>Another player's figure, whether it walks by itself or after a captain.</summary>
    private JxOtherPlayerController? FigureOf(int playerId) =>
        GetControllerById(playerId) ?? GetTeamMeberById(playerId);

    /// <param name="ids">Collects the players whose looks are yet to be asked for.</param>
    private void CreateCharacter(PlayerPosInfo position, List<int> ids)
    {
        // Stored before the looks arrive, so the next position list moves this figure instead of
        // making a second. If creation fails, nothing is stored or requested and the next list
        // tries again.
        if (JxCharacterControllerMgr.CreateOtherPlayerEntity(position) is not { } newcomer)
            return;
        m_ScenePlayerDict[position.id] = newcomer;
        ids.Add(position.id);
    }

    /// <summary>Whoever follows a captain goes with them.</summary>
    private void RemovePlayer(Dictionary<int, JxOtherPlayerController> players, int playerId)
    {
        // The entry is taken out before the recursion, so no player is handled twice. For captain
        // 5 with follower 8, entry 5 goes first, then 8 is removed and destroyed, then the figure
        // of 5. ToList fixes the followers before the recursion changes the dictionary.
        if (!players.Remove(playerId, out var player))
            return;
        foreach (var (id, _) in m_SceneTeamMemberDict.Where(member => member.Value.GetCurCaptain == player).ToList())
            RemovePlayer(m_SceneTeamMemberDict, id);
        player.Object.Destroy();
    }

    /// <summary>The poll, whose replies also carry whatever the server has to push.</summary>
    private void UpdatePlayer()
    {
        if (JxAppManager.m_staHadLogined && JxSceneDataMgr.isShowAll)
            HttpMgr.HttpCmdRequest(ProtocolId.E_GetScenePosInfoCS_2004, new GetScenePosInfoCS());
    }

    /// <summary>
    /// The keys are copied because each call removes entries. A team member whose captain is not in
    /// the scene dictionary stays.
    /// </summary>
    private void RemoveScenePlayers() => m_ScenePlayerDict.Keys.ToList().ForEach(DeleSceneControllById);

    /// <summary>Removes the players who are not listed, each with their follower.</summary>
    private void ClearPlayer(List<PlayerPosInfo> present)
    {
        // With 4, 5 and 6 in the scene, 5 listed and 6 also a team member, only 4 is removed.
        foreach (
            var id in m_ScenePlayerDict
                .Keys.Except(present.Select(player => player.id))
                .Except(m_SceneTeamMemberDict.Keys)
                .ToList()
        )
        {
            DeleSceneControllById(id);
        }
    }

    private void ShowTeam(JxOtherPlayerController captain, PlayerSceneInfo mate)
    {
        // The player's own figure is not in these dictionaries, so only the captain's flag is
        // shown and no follower is made.
        if (mate.id == OwnId)
        {
            captain.ShowTeamFlag();
            return;
        }
        if (GetTeamMeberById(mate.id) is { } member)
            member.SetTeamState(true, false, captain);
        else
            CreateAddTeamMeber(captain, mate.id)?.Init(mate);
        captain.SetTeamState(true, true, null);
    }

    private void ChangePlayerTitle()
    {
        // Title holders who have no figure here are skipped, which is why this runs again after
        // each reply with looks.
        foreach (var title in Store.rangKingList)
        {
            JxPlayerControllerBase? holder =
                title.playerId == OwnId ? JxMainPlayerController.SharedInstance : FigureOf(title.playerId);
            holder?.ChangeTitle(title.titleId);
        }
    }
}
