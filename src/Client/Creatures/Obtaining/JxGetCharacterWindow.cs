namespace Fernreach.Client.Creatures.Obtaining;

/// <summary>Presents a creature that the player has just obtained, to be kept or released.</summary>
public static class JxGetCharacterWindow
{
    public static void Create(
        Card card,
        string? name,
        Callback? confirmGet,
        Callback? cancelGet,
        bool isSendToEmail = false,
        bool isHideFreeBtn = false
    ) =>
        JxPetShow
            .Create(card, PetPanelType.PetGetPanel, isSendToEmail, isHideFreeBtn)
            .Require<JxPetShow>()
            .SetCallBack(confirmGet, cancelGet);

    public static void CreateAndHideFreeBtn(Card card, string? name, Callback? confirmGet) =>
        Create(card, name, confirmGet, confirmGet, isHideFreeBtn: true);
}
