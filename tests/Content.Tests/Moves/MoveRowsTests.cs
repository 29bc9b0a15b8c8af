/*
 * Compiles single lines of the move table and checks the move, its battle profile, its description
 * or its error. Compile puts the line under Header, which supplies the status words and gives the
 * move id 1, and returns the errors. Tables loads the packaged result, so it is of use only after
 * Compile.
 */
namespace Fernreach.Content.Tests.Moves;

public sealed class MoveRowsTests : CompilerTest
{
    /// <summary>
    /// Eight lines long, so the line under test is the ninth, as the test of wrong words expects.
    /// </summary>
    private const string Header = """
        statuses:
          - { word: speed, kind: IncreaseSpeedLv, name: Speed }
          - { word: burn, kind: Burn, phrase: burn the target }
          - { word: charge, kind: EnergyCharge, phrase: take a turn, mode: FocusEnergyAtk }
        moves:
          defaults: { id: 1, element: fire }
          columns: [class, accuracy, does]
          rows:
        """;

    private GameTables Tables => GameTables.Load(Packaged);

    // A status without a profile row of its own delivery is lost in battle without a word.
    [Theory]
    [InlineData("[physical, 100, contact burn@10 self.speed-1]", EffectType.E_PYSICAL_ATTACK, "5 7", 1, 1)]
    [InlineData("[special, 0, self.charge self.speed+1]", EffectType.E_MAGICAL_ATTACK, "6 17", 2, 0)]
    [InlineData("[status, 90, burn speed-2]", EffectType.E_MAGICAL_DEBUFF_ATTACK, "", 0, 2)]
    [InlineData("[status, 0, speed+2]", EffectType.E_BUFF, "", 1, null)]
    [InlineData("[status, 0, foe eject]", EffectType.E_DEBUFF, "16", 0, null)]
    public void A_line_gives_the_routine_modes_and_status_rows(
        string line,
        EffectType routine,
        string modes,
        int own,
        int? carried
    )
    {
        Assert.Empty(Compile(line));

        var (move, profile) = (Tables.Move(1)!, Tables.CommonProfile.m_skillInfoList.Single());
        var slots = move.m_buffContext?.m_buffList.ToLookup(slot => slot.m_info?.m_buffEffectType);
        Assert.Equal((routine, modes), ((EffectType)profile.m_eEffectType, string.Join(' ', move.m_modeList)));
        // Statuses for the user count as own, those for the target as carried by the bullet.
        // "burn@10 self.speed-1" gives one of each. A null means that there is no bullet at all,
        // as with "speed+2"; 0 means a bullet without a status.
        Assert.Equal(
            (own, carried),
            (profile.m_buffInfoList.Count, profile.m_bulletList.SingleOrDefault()?.m_buffInfoList.Count)
        );
        // The slots of the move must agree with the profile: type 1 matches the user's own rows
        // and type 2 the carried ones. A move without statuses may have no context, which counts
        // as 0.
        Assert.Equal((own, carried ?? 0), (slots?[1].Count() ?? 0, slots?[2].Count() ?? 0));
    }

    [Fact]
    public void The_description_follows_the_numbers()
    {
        // The word for the hits stands last here, yet its sentence comes first.
        Compile("[physical, 100, burn@10 self.speed-1 hits=2/5]");

        Assert.Equal(
            "Strikes 2 to 5 times. 10% chance to burn the target. Lowers the user's Speed by 1.",
            Tables.Move(1)!.m_desc
        );
    }

    /// <summary>
    /// In turn: an unknown word, a stat without its change, a change on a status that has no
    /// levels, and a count that is no number.
    /// </summary>
    [Theory]
    [InlineData("bern")]
    [InlineData("speed")]
    [InlineData("burn+1")]
    [InlineData("hits=many")]
    public void A_wrong_word_names_its_line(string word)
    {
        var error = Assert.Single(Compile($"[physical, 100, {word}]"));

        Assert.Contains("moves.yaml(9)", error);
        Assert.Contains(word, error);
    }

    private List<string> Compile(string line)
    {
        Write($"{TableStep.SourceFolder}/moves.yaml", Header, $"    - {line}");
        return RunTables(new MoveRows());
    }
}
