namespace Fernreach.Client.Creatures.Hatching;

/// <summary>An application: the player's creature, the applicant's, and the two answers.</summary>
public sealed class JxOnePetMatchApplication : Component
{
    [Bound]
    private TalentSheet m_sheet = null!;

    [Bound]
    private JxUICharacterBaseSlot m_own = null!,
        m_applicant = null!;

    [Bound]
    private Label m_keeper = null!;

    private HatchApply _application = new();

    public static void Create(SceneObject parent, HatchApply application, PetHatchInfo? entry)
    {
        var row = ResourceMgr.CreateUiPrefab<JxOnePetMatchApplication>("JxOnePetMatchApplication", parent);
        (row._application, row.m_keeper.Text) = (application, application.attr?.playerName ?? "");
        row.m_own.ShowBare(entry?.matchPet.AsCard());
        row.m_applicant.ShowBare(application.attr.AsCard());
        row.m_sheet.Show(application.attr.AsCard());
    }

    private void OnClickAgreeButton() => Answer(isAccept: true);

    private void OnClickRefuse() => Answer(isAccept: false);

    private void Answer(bool isAccept) =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_PET_HATCH_ACCEPT_APPLICATION_1474,
            new AcceptApplyHatchCS
            {
                applyId = _application.applyId,
                hatchId = _application.hatchId,
                isAccept = isAccept,
            }
        );
}
