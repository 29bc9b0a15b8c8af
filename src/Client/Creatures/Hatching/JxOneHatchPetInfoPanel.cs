/*
 * Shows the creature of the entry handed over in SetData, with its keeper, talents and elements.
 * The entry's state sets the button's text and whether it can be pressed. Pressing it passes the
 * entry's id and the creature's gender to JxHatchPetSelectPanel, where a nonzero id means
 * applying, and closes this popup.
 */
namespace Fernreach.Client.Creatures.Hatching;

/// <summary>A published creature, and the way to apply to it.</summary>
public sealed class JxOneHatchPetInfoPanel : WindowPopupBase
{
    [Bound]
    private TalentSheet m_sheet = null!;

    [Bound]
    private JxUICharacterBaseSlot m_icon = null!;

    [Bound]
    private Label m_ButtonValue = null!,
        m_keeper = null!;

    [Bound]
    private Button m_AppButton = null!;

    [Bound]
    private SceneObject m_elements = null!;

    private PetHatchInfo m_Info = new();

    public override void SetData(WindowPopupModeBase data)
    {
        m_Info = ((WP_PetInfoPanelData)data).m_Info;
        var card = m_Info.matchPet.AsCard();
        m_sheet.Show(card);
        m_icon.ShowBare(card);
        m_keeper.Text = m_Info.matchPet?.playerName ?? "";
        if (m_icon.GetLocalCharacter() is { } species)
            new UIPropertyFrame(m_elements).F_SetProperty(species.m_elementType1, species.m_elementType2);
        // Application alone can be pressed. The text below has no such limit: states without a
        // case of their own share the application text, but with a dead button.
        m_AppButton.Interactable = m_Info.m_HatachState == HatchState.Application;
        m_ButtonValue.Key = m_Info.m_HatachState switch
        {
            HatchState.WaitForMatch => "NG_Pet_Wait_Hatch",
            HatchState.Hatching => "NG_Pet_Hatching",
            HatchState.Applied => "NG_Pet_Hatch_Applied",
            _ => "NG_Pet_Hatch_Application",
        };
    }

    private void OnClickAppButton()
    {
        // Without a matchPet the gender becomes 0, which still filters the candidates, unlike
        // AnySex.
        F_Create<JxHatchPetSelectPanel>(
            new WP_PetHatchPanelData { HatchId = m_Info.m_Id, sex = m_Info.matchPet?.gender ?? 0 }
        );
        F_Close();
    }
}
