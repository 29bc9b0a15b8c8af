/*
 * Provides small saved states, rows and deadlines for the storage tests to work with. A Bell that
 * falls due is heard by BellTower, which writes into the shared Diary, or by the player's
 * Doorbell, which keeps a diary of its own. The bell's name decides whether ringing succeeds, is
 * refused or throws.
 */
using System.Text.Json.Nodes;

[assembly: HoldsFeatures]

namespace Fernreach.Server.Tests.Storage;

/// <summary>Version 1 had "Note", one text; version 2 called it "Line".</summary>
public sealed class Diary() : SavedState("diary")
{
    public List<string> Lines { get; set; } = [];

    protected override int Version => 3;

    /// <summary>
    /// Each call goes up one version: {"Note":"rain"} becomes {"Line":"rain"}, and from version 2
    /// {"Lines":["rain"]}. The text is read first because Clear removes it.
    /// </summary>
    protected override void Upgrade(JsonObject saved, int version)
    {
        var text = (string)saved[version == 1 ? "Note" : "Line"]!;
        saved.Clear();
        saved[version == 1 ? "Line" : "Lines"] = version == 1 ? text : new JsonArray(text);
    }
}

/// <summary>Version 1 had no price.</summary>
[IndexedBy(nameof(Kind), nameof(Price))]
public sealed class Offer() : SavedRow("test-offers")
{
    public ItemId Kind { get; set; }
    public long Price { get; set; }
    public bool IsOpen { get; set; }
    public string Label { get; set; } = "";
    public DateTimeOffset Until { get; set; }
    public Card Card { get; set; } = new();

    protected override int Version => 2;

    /// <summary>
    /// The tests find an upgraded row by this price, which none of their own offers has.
    /// </summary>
    protected override void Upgrade(JsonObject saved, int version) => saved["Price"] = 99;
}

[Stored("test-bell")]
public sealed record Bell(string Name, int RepeatsAfterDays = 0) : Deadline;

public sealed class BellTower : Handler
{
    /// <summary>Whether bells named "jammed" fail to ring.</summary>
    public static bool IsJammed { get; set; }

    [Listens]
    private void Ring(Bell bell)
    {
        // Written before any failure below, so that a test can see whether the line is undone. Now
        // is the time the bell was due, even if it is settled later.
        Call.Shared<Diary>().Lines.Add($"{bell.Name} {Now:MM-dd}");
        Require(bell.Name != "refused", "Not today.");
        if (bell.Name == "cracked" || bell.Name == "jammed" && IsJammed)
            throw new InvalidOperationException();
        // Counted from the due time, so a bell that is overdue by weeks catches up one interval
        // after another.
        if (bell.RepeatsAfterDays > 0)
            Call.Deadlines.Set(bell, Now.AddDays(bell.RepeatsAfterDays));
    }
}

public sealed class Doorbell : Feature<Diary>
{
    [Listens]
    private void Ring(Bell bell) => State.Lines.Add(bell.Name);
}
