/*
 * Checks what a creature icon shows and how it reacts to presses. The constructor loads the
 * atlases before a slot is built. Health, status and background are judged by sprite names, and
 * the order of reactions by the words gathered in Heard.
 */
namespace Fernreach.Client.Tests.Creatures;

public class IconTests : CreatureTest
{
    public IconTests() => JxAtlasResMgr.SharedInstance.LoadAllAtlasRes();

    /// <summary>
    /// A press of 0.1 seconds is short and one of 0.3 is long. The "7" comes from the broadcast,
    /// "callback" from the slot's own callback and "hook" from ClickHandler, which is left out when
    /// LongPressed returns true.
    /// </summary>
    [Theory]
    [InlineData(0.1f, true, "7 callback hook")]
    [InlineData(0.3f, true, "held 7 callback")]
    [InlineData(0.3f, false, "held 7 callback hook")]
    public void Only_a_long_press_that_does_something_replaces_the_click_hook(float seconds, bool acts, string expected)
    {
        Record<long>(JxMacro.E_CLICK_PET_ICON, id => $"{id}");
        var icon = new SceneObject("Icon");
        new SceneObject("BgSprite", icon).Add<Sprite>();
        // The probe writes into the test's own list, so its words fall in order with those of the
        // broadcast and the callback.
        var slot = icon.Add<Probe>(probe => (probe.Heard, probe.Acts) = (Heard, acts));
        slot.F_SetMode(Creature(7), _ => Heard.Add("callback"));

        icon.SendPress(true);
        GameLoop.Step(seconds);
        icon.SendPress(false);
        icon.SendClick();

        Assert.Equal(expected, string.Join(' ', Heard));
    }

    [Theory]
    [InlineData(0, "spe_status_3006", "hp_bar_red")]
    [InlineData(14, "spe_status_3004", "hp_bar_red")]
    [InlineData(15, "spe_status_3004", "hp_bar_yellow")]
    [InlineData(45, "spe_status_3004", "hp_bar_green")]
    public void An_icon_shows_health_and_the_latest_status_until_the_creature_is_healed(int hp, string mark, string bar)
    {
        // Without base health, a creature of level 90 has 90 + 10 = 100 at most, so hp reads as a
        // percentage. The bar turns yellow at 15, and 45 is already green.
        Store.GetLocalCharacter(Kilnail)!.m_abilityInfo!.m_hp = 0;
        var card = new Card
        {
            cardId = Kilnail,
            level = 90,
            hp = hp,
            buff =
            {
                new() { buffId = 3002 },
                new() { buffId = 3004 },
            },
        };
        var slot = JxUICharacterStateSlot.CreateByCardInfo(card);
        var picture = slot.GetIconSetCS()!;

        // The later entry, 3004, is the one shown, but at 0 health the mark 3006 takes its place.
        Assert.Equal((mark, bar), (picture.m_statusSprite.SpriteName, ((Sprite)picture.m_hpSlider.Fill!).SpriteName));

        card.hp = 100;
        card.buff.Clear();
        // The slot reads the same card again, so changing the card is not enough without this
        // call.
        slot.UpdateStatus();
        Assert.False(picture.m_statusSprite.Object.IsActive);
    }

    [Fact]
    public void An_icon_reuses_its_picture_until_it_is_cleared()
    {
        var slot = JxUICharacterBaseSlot.Create(Creature(7), parent: null);
        slot.F_SetNull();
        slot.Create(Tuftle, 12);

        // F_SetNull comes before the second Create, which therefore has to make the picture
        // visible again.
        Assert.True(slot.m_IconSet!.IsActive);
        Assert.Equal(
            ("Lv.12", "quality_bg_2"),
            (slot.Object.Child<Label>("UICharacterIconSet(Clone)/LvLabel").Text, slot.depthBg!.SpriteName)
        );

        slot.Clear();
        Assert.Equal((true, -1, "slot_bg_empty"), (slot.IsEmpty(), slot.GetItemSerId(), slot.depthBg.SpriteName));
    }

    private sealed class Probe : JxUICharacterBaseSlot
    {
        public List<string> Heard = [];
        public bool Acts;

        protected override void ClickHandler() => Heard.Add("hook");

        /// <summary>
        /// The result tells the slot whether the long press did something and so replaces the click
        /// hook.
        /// </summary>
        protected override bool LongPressed(JxUICharacterBaseSlot slot, bool isHilited)
        {
            Heard.Add("held");
            return Acts;
        }
    }
}
