namespace Fernreach.Server.Creatures;

/// <summary>Remembers which creatures have a new move waiting for a place.</summary>
public sealed class NewMoveMarks : Feature
{
    [Handles(ProtocolId.E_PET_SKILL_RED_POINT_251040)]
    private void Mark(SkillRedPointCS request) => Get<Roster>().Edit(request.id).skillRedPoint = request.redPoint;
}
