/*
 * Shows one entry as a cell and lets the player look closer. SetData keeps the entry for the click
 * and draws it, so a cell can be given another entry after Create. The click hands that entry to
 * JxPetHatchRightContent.ShowCheckPet, the same way in that HatchingCases uses for an entry sent
 * by the server.
 */
namespace Fernreach.Client.Creatures.Hatching;

/// <summary>A cell of the public list.</summary>
public sealed class JxOnePetHatchInfo : Component
{
    [Bound]
    private JxUICharacterBaseSlot m_icon = null!;

    [Bound]
    private Label m_StateTips = null!,
        m_name = null!;

    [Bound]
    private SceneObject m_Lights = null!,
        m_CheckButton = null!;

    private PetHatchInfo m_Info = new();

    public static JxOnePetHatchInfo Create(SceneObject parent, PetHatchInfo info)
    {
        var cell = ResourceMgr.CreateUiPrefab<JxOnePetHatchInfo>("JxOnePetHatchInfo", parent);
        cell.SetData(info);
        return cell;
    }

    public void SetData(PetHatchInfo info)
    {
        m_Info = info;
        // An entry with id 0 is a blank cell and shows no icon.
        m_icon.SetActive(info.m_Id != 0);
        m_icon.ShowBare(info.matchPet.AsCard());
        if (info.matchPet.AsCard() is { } card)
            JxCharacterDataMgr.SetNameByPetRank(card, m_name);
        // Lights and button appear for Application only, the one state here that can be acted on;
        // Hatching, Applied and WaitForMatch get a text instead.
        m_Lights.IsActive = m_CheckButton.IsActive = info.m_HatachState == HatchState.Application;
        m_StateTips.Text = info.m_HatachState switch
        {
            HatchState.Hatching => Localization.Get("NG_Pet_Hatching"),
            HatchState.Applied => Localization.Get("NG_Pet_Hatch_Applied"),
            HatchState.WaitForMatch => Localization.Get("NG_Pet_Wait_Hatch"),
            _ => "",
        };
    }

    private void OnClickCheck() => JxPetHatchRightContent.ShowCheckPet(m_Info);
}
