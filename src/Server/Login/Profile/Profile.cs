using System.Text.Json.Nodes;

namespace Fernreach.Server.Login.Profile;

public sealed class ProfileState() : SavedState("profile")
{
    /// <summary>0 female, 1 male.</summary>
    public int Gender { get; set; }
    public string ModelName { get; set; } = "";
    public string IconId { get; set; } = "";
    public int IconFrame { get; set; }
    public int Renames { get; set; }
    public int PvpWins { get; set; }

    /// <summary>Every species that the player has ever had, in whichever colour.</summary>
    public HashSet<int> SpeciesOwned { get; set; } = [];
    public int Level { get; set; } = 1;
    public int Exp { get; set; }
    public DateTimeOffset Created { get; set; }

    protected internal override int Version => 2;

    /// <summary>A rare colour used to be listed by itself, and its species to be missing.</summary>
    protected internal override void Upgrade(JsonObject saved, int version)
    {
        if (saved[nameof(SpeciesOwned)] is JsonArray listed)
            saved[nameof(SpeciesOwned)] = new JsonArray([
                .. listed
                    .Select(id => RareColours.PlainOf(id!.GetValue<int>()))
                    .Distinct()
                    .Select(id => JsonValue.Create(id)),
            ]);
    }
}

/// <summary>Who a player is: name, looks and level.</summary>
public sealed partial class Profile : Feature<ProfileState>
{
    public PlayerSC Describe() =>
        new()
        {
            id = Player.Id,
            name = Player.Name,
            level = State.Level,
            exp = State.Exp,
            iconId = State.IconId,
            createTime = State.Created.ToUnixTimeMilliseconds(),
        };

    public void Rename(string? wanted)
    {
        var name = PlayerNames.Checked(Call.Database, Player.RealmId, wanted, Player.Id);
        Require(name != Player.Name, "That is your name already.");
        Player.Name = name;
        Call.Database.Execute("UPDATE players SET name = $1 WHERE id = $2", Player.Name, Player.Id);
    }

    internal void Begin(int gender, string modelName)
    {
        // The model that is worn counts as an owned outfit, so no other may be asked for here.
        Require(gender is 0 or 1 && modelName is HeroModels.Male or HeroModels.Female, "Choose one of the two heroes.");
        (State.Gender, State.ModelName, State.Created) = (gender, modelName, Now);
    }
}
