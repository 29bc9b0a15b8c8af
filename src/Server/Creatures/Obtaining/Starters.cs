namespace Fernreach.Server.Creatures.Obtaining;

/// <summary>Hands a new player their first creature.</summary>
public sealed class Starters : Feature
{
    /// <summary>Low, because a creature cannot outgrow its keeper: the first two tasks lift the player just past it.</summary>
    public const int Level = 3;

    [Handles(ProtocolId.E_CREATE_PLAYER_1006)]
    private void Choose(SelectRoleCS request)
    {
        Require(
            request.selectedFormationIds is [var wanted]
                && Tables.UserData.m_selectPetData.Exists(row => row.m_petId == wanted),
            "That creature is not on offer."
        );
        var log = Get<TaskLog>();
        Require(
            log.MainTask is { IsReached: false } task && log.RowOf(task).conditionType == TaskConditions.ChooseStarter,
            "You have already chosen your partner."
        );
        Get<Roster>().Grant(request.selectedFormationIds[0], Level);
        log.Advance(TaskConditions.ChooseStarter, log.RowOf(log.MainTask).conditionArgs);
    }
}
