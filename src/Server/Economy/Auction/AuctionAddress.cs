namespace Fernreach.Server.Economy.Auction;

public sealed class AuctionAddressState() : SavedState("auction-pass")
{
    public string TokenDigest { get; set; } = "";

    /// <summary>The token has been shown at the door since the last login.</summary>
    public bool IsAdmitted { get; set; }
}

/// <summary>The way into the auction house, which this server runs itself.</summary>
public sealed class AuctionAddress : Feature<AuctionAddressState>
{
    private static readonly SystemType Function = GameSystem.AuctionHouse.Type();

    public bool IsOfAge => Get<Profile>().State.Level >= Get<Levels>().OpeningLevel(Function);

    public void RequireAdmitted() => Require(State.IsAdmitted, "Please enter the auction house again.");

    [Handles(ProtocolId.E_GET_AUCTION_SERVER_5271)]
    private AuctionServerAddressSC Describe()
    {
        string token = Secret.Create();
        State.TokenDigest = Secret.Digest(token);
        return new() { url = Call.BaseUrl, token = token };
    }

    /// <summary>Before the scene, or the main screen would hide its button. It closes an open room, so it is sent only here.</summary>
    [AtLogin(LoginPhase.Collections)]
    private void Send()
    {
        State.IsAdmitted = false;
        Push(ProtocolId.E_GET_AUCTION_SERVER_5271, Describe());
    }

    [Handles(ProtocolId.E_LOGIN_AUCTION_SERVER_5000000)]
    private AuctionLoginSC Admit(AuctionLoginCS request)
    {
        Get<Levels>().RequireOpen(Function);
        Require(
            Secret.Digest(request.token) == State.TokenDigest,
            "The auction house does not know you. Please log in again."
        );
        State.IsAdmitted = true;
        return new() { id = Player.Id };
    }
}
