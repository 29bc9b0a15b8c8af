/*
 * Writes a creature's name, gender, power, ability total, characteristic and personality into
 * children found by path below the given object. It keeps nothing of the creature, so F_Update has
 * to be called again after a change.
 */
namespace Fernreach.Client.Creatures.Storage;

/// <summary>A few facts about the creature that is chosen in the storage.</summary>
public sealed class JxUIMyComputer_PetInfo(SceneObject self)
{
    public void F_Update(Card card)
    {
        var store = JxCharacterDataMgr.SharedInstance;
        self.Child<Label>("Name/Label").Text = JxCharacterDataMgr.GetNameByCard(card);
        self.Child<Sprite>("Name/gender").SpriteName = card.gender switch
        {
            0 => "",
            1 => "male",
            _ => "female",
        };
        Write(0, $"{store.GetPetPowerNum(card):N0}");
        Write(2, $"{store.GetLocalAbilityTotal(card)}");
        Write(3, JxCharacteristicMgr.GetCharacteristicName(card.characteristicId));
        Write(4, Localization.Get($"ELFPETINDEX_TYPE_{card.personalityId}"));
    }

    /// <summary>
    /// The row is part of the child's name: row 2 is Grid/Sprite_2/Label_Num.
    /// </summary>
    private void Write(int row, string text) => self.Child<Label>($"Grid/Sprite_{row}/Label_Num").Text = text;
}
