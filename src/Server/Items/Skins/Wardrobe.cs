/*
 * Decides which skins a player owns, and lets them be worn, earned or bought. Ownership is the
 * saved set plus the skin worn now, which is read from the profile's model name; all the others
 * are locked and have unlock terms. A locked skin joins the set through Choose, Unlock or a paid
 * order. The client gets the full list at login and again after a purchase or a discovery that
 * matters to a locked skin.
 */
namespace Fernreach.Server.Items.Skins;

public sealed class WardrobeState() : SavedState("wardrobe")
{
    public HashSet<int> Owned { get; set; } = [];
}

/// <summary>The trainer's skins. The one that is worn is the profile's model.</summary>
public sealed class Wardrobe : Feature<WardrobeState>
{
    private List<JxCharacterSkinData> Skins => Tables.ElfCenter.m_CharacterSkinList;

    /// <summary>
    /// 0 when no skin in the table has the profile's model.
    /// </summary>
    private int WornId => Skins.Find(skin => skin.m_SkinResource == Get<Profile>().State.ModelName)?.m_SkinId ?? 0;

    private IEnumerable<JxCharacterSkinData> Locked => Skins.Where(skin => !Owns(skin));

    /// <summary>
    /// The worn skin counts even if State.Owned lacks it, as it does for the model a player began
    /// with.
    /// </summary>
    private bool Owns(JxCharacterSkinData skin) => State.Owned.Contains(skin.m_SkinId) || skin.m_SkinId == WornId;

    /// <summary>
    /// A skin whose condition id has no row gets the terms of an empty row.
    /// </summary>
    private UnlockTerms TermsOf(JxCharacterSkinData skin) =>
        Unlocking.Terms(
            Tables.ElfCenter.m_SkinConditionList.Find(row => row.m_unLockConditionID == skin.m_SkinUnlockCodition)
                ?? new()
        );

    /// <summary>
    /// Searches locked skins only, so a skin stops being for sale once it is owned.
    /// </summary>
    private JxCharacterSkinData? SoldAs(int goodsId) => Locked.FirstOrDefault(skin => TermsOf(skin).IsSoldAs(goodsId));

    [Handles(ProtocolId.E_PLAYERSELECT_2300)]
    private SkinInfoSyncS List()
    {
        SkinInfoSyncS list = new()
        {
            playerId = Player.Id,
            skinInfo = new() { titleId = WornId },
            readInfo = new(),
        };
        list.skinInfo.skinIds.AddRange(Skins.Where(Owns).Select(skin => skin.m_SkinId));
        // These are earned but not yet owned; they stay locked until the player asks for them.
        list.readInfo.skinId.AddRange(
            Locked.Where(skin => Get<Unlocking>().IsEarned(TermsOf(skin))).Select(skin => skin.m_SkinId)
        );
        return list;
    }

    [AtLogin(LoginPhase.Collections)]
    private void SendList() => Push(ProtocolId.E_PLAYERSELECT_2300, List());

    /// <summary>Wears a skin that is owned, and buys one that is not.</summary>
    [Handles(ProtocolId.E_PLAYERSELECT_2301)]
    private SkinInfoSyncS Choose(ChangeSkinIdCS request)
    {
        var skin = Skins.Find(skin => skin.m_SkinId == request.skinId) ?? throw new Refusal("There is no such outfit.");
        if (Owns(skin))
        {
            // The old skin may be owned only by being worn, so it is recorded before the model
            // name changes. Afterwards WornId already gives the new skin, which is what the scene
            // is told.
            State.Owned.Add(WornId);
            Get<Profile>().State.ModelName = skin.m_SkinResource;
            Get<Whereabouts>()
                .PushToScene(
                    ProtocolId.E_PLAYERSELECT_2301,
                    new SkinInfoSyncS
                    {
                        playerId = Player.Id,
                        skinInfo = new() { titleId = WornId },
                    }
                );
            Player.Raise(new AppearanceChanged());
        }
        // What has been earned is the player's for the asking here, too.
        else if (!Get<Unlocking>().IsEarned(TermsOf(skin)))
        {
            // Reached only by a skin that is neither owned nor earned. An earned one skips both
            // the VIP check and the price.
            Require(
                Get<VipStanding>().Level >= SkinSale.VipLevel,
                $"Outfits are sold from VIP level {SkinSale.VipLevel} on."
            );
            Get<Inventory>().Charge(ItemId.E_CRYSTAL, SkinSale.Crystals);
        }
        // Adding a skin that is in the set already changes nothing, so all the branches can end
        // here. A skin just acquired is not put on; that takes a second request.
        State.Owned.Add(skin.m_SkinId);
        return List();
    }

    [Handles(ProtocolId.E_PLAYERSELECT_2302)]
    private UnLockSkinSC Unlock(UnLockSkinCS request)
    {
        // An owned skin is not among the locked ones, so asking for it again is refused before any
        // terms are applied.
        var skin = Locked.FirstOrDefault(skin => skin.m_SkinId == request.skinId);
        Require(skin != null, "That outfit cannot be unlocked.");
        Get<Unlocking>().Fulfil(TermsOf(skin));
        State.Owned.Add(skin.m_SkinId);
        return new() { skinId = skin.m_SkinId };
    }

    /// <summary>The client shows a dot for what has just been earned.</summary>
    [Listens]
    private void Tell(SpeciesDiscovered discovered)
    {
        if (Locked.Any(skin => TermsOf(skin).IsReachedBy(discovered)))
            SendList();
    }

    /// <summary>
    /// The |= leaves standing what another listener has already approved.
    /// </summary>
    [Listens]
    private void Offer(OrderRequested order) => order.IsForSale |= SoldAs(order.GoodsId) != null;

    [Listens]
    private void Deliver(OrderPaid order)
    {
        // Orders for other goods pass through here too and are ignored.
        if (SoldAs(order.GoodsId) is not { } skin)
            return;
        State.Owned.Add(skin.m_SkinId);
        SendList();
    }
}
