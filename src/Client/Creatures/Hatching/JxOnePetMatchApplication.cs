/*
 * Shows one application and sends the player's answer to it. Create copies the application's and
 * the nest's ids into the row, because the answer has to name both, and the two buttons differ
 * only in isAccept. The row does not remove itself; it goes when JxPetApplicationMatchPanel
 * rebuilds its list.
 */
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

    private long m_ApplyId;
    private long m_HatchId;

    /// <summary>
    /// The entry may be null, when the player's entries have not arrived or do not hold this nest.
    /// The own creature is then blank, but the row can still be answered, since hatchId comes from
    /// the application.
    /// </summary>
    public static void Create(SceneObject parent, HatchApply application, PetHatchInfo? entry)
    {
        var row = ResourceMgr.CreateUiPrefab<JxOnePetMatchApplication>("JxOnePetMatchApplication", parent);
        (row.m_ApplyId, row.m_HatchId) = (application.applyId, application.hatchId);
        row.m_keeper.Text = application.attr?.playerName ?? "";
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
                applyId = m_ApplyId,
                hatchId = m_HatchId,
                isAccept = isAccept,
            }
        );
}
