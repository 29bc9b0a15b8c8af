/*
 * Carries out what a unit's characteristic does when it enters the field or takes its mega form.
 * AppearCharacteristicProc tries the weather table first, then a handler for the characteristic,
 * and last a plain line from EntryTip. Handlers find their opponents through OpponentsOf, except
 * Intimidate, which has its own search, and Illusion, which looks at the unit's own team. Handlers
 * that need a pause for their line request it from Store through LeaveTimeToRead.
 */
using static Fernreach.Client.Battle.Rules.BattleWeatherType;
using static Fernreach.Tables.Moves.Characteristic;

namespace Fernreach.Client.Battle.Rules;

public static partial class JxCharacteristicMgr
{
    /// <summary>
    /// A characteristic listed here is dealt with before the switch and never reaches it.
    /// </summary>
    private static readonly Dictionary<Characteristic, BattleWeatherType> WeatherBringers = new()
    {
        [Drizzle] = BWRain,
        [SandStream] = BWSandstorm,
        [Drought] = BWIntenseSunlight,
        [SnowWarning] = BWHail,
        [PrimordialSea] = BWHeavyRain,
        [DesolateLand] = BWExtremelyHarshSunlight,
        [DeltaStream] = BWStrongWinds,
    };

    /// <summary>What a characteristic does when its bearer comes onto the field or takes its mega form.</summary>
    /// <returns>Whether it brought an ordinary weather, intimidated or transformed.</returns>
    public static bool AppearCharacteristicProc(JxCharacterEntity owner)
    {
        var characteristic = owner.GetCharacteristicId();
        if (WeatherBringers.TryGetValue(characteristic, out var weather))
        {
            // The kind of weather decides both the duration and the result: one that
            // IsSpecialWeather accepts is set for INFINIT_ROUND and reported as false, while
            // another lasts UsualTurns and is reported as true.
            var isStrong = WeatherMgr.IsSpecialWeather(weather);
            WeatherMgr.Instance.ChangeToWeather(
                weather,
                true,
                isStrong ? WeatherMgr.INFINIT_ROUND : WeatherMgr.UsualTurns
            );
            return !isStrong;
        }

        switch (characteristic)
        {
            case Intimidate:
                IntimidateProc(owner);
                return true;
            case Imposter:
                return ImposterProc(owner);
            case Trace:
                TraceProc(owner);
                break;
            case Download:
                DownloadProc(owner);
                break;
            case Anticipation:
                AnticipationProc(owner);
                break;
            case Forewarn:
                ForewarnProc(owner);
                break;
            case Frisk:
                FriskProc(owner);
                break;
            case Illusion:
                Disguise(owner);
                break;
            case Compoundeyes:
                owner.TipAlone("BATTLE_DLG_082");
                break;
            case DarkAura:
                owner.TipAlone("BATTLE_DLG_248");
                break;
            // Catches the characteristics that merely announce themselves. EntryTip returns null
            // where there is nothing to say, such as SwiftSwim without rain; the case then fails
            // and the method ends with false.
            case var other when EntryTip(other, owner.Weather) is { } key:
                owner.Tip(key);
                break;
        }
        return false;
    }

    /// <summary>
    /// The line appears before the targets are looked up, so it does not depend on anyone being
    /// affected. Each target then loses one attack stage, except bearers of ThousandMegaThunder.
    /// </summary>
    public static void IntimidateProc(JxCharacterEntity owner)
    {
        owner.TipAlone("BATTLE_DLG_057");
        LeaveTimeToRead();
        foreach (var target in IntimidatedBy(owner).Where(target => !target.Has(ThousandMegaThunder)))
            target.Receive(BuffType.DecreasePhysicalAtkLv, owner, -1);
    }

    /// <summary>
    /// Picks one opponent at random and judges only that one. If its characteristic cannot be
    /// traced, the method ends without trying another, although the draw has been made. With no
    /// opponents it returns before drawing.
    /// </summary>
    public static void TraceProc(JxCharacterEntity owner)
    {
        if (OpponentsOf(owner) is not { Count: > 0 } opponents)
            return;
        var model = opponents[JxGameUtils.RandomRange(0, opponents.Count - 1)];
        var copied = model.GetCharacteristicId();
        if (!IsCharacteristicTracable(copied))
            return;

        owner.TipAlone("BATTLE_DLG_066", model.NameInTexts, GetCharacteristicName(copied));
        owner.ChangeCurrCharacteristicIdByTrace(copied);
        owner.m_isCharacteristicTraced = true;
        LeaveTimeToRead();
    }

    /// <summary>Raises the attack that meets the opponents' weaker defence.</summary>
    public static void DownloadProc(JxCharacterEntity owner)
    {
        // Without this exit both sums would be zero, and the tie would raise the special attack
        // with nobody to face.
        if (OpponentsOf(owner) is not { Count: > 0 } opponents)
            return;
        // Compares the sums over all opponents. Physical defences of 80 and 120 make 200, magical
        // ones of 90 and 100 make 190, so the special attack rises. A tie raises the special
        // attack too.
        var isBodyWeaker =
            opponents.Sum(unit => unit.GetCurrPhysicalDefend()) < opponents.Sum(unit => unit.GetCurrMagicalDefend());
        owner.TipAlone("BATTLE_DLG_109");
        owner.ChangeStage(isBodyWeaker ? BuffType.IncreasePhysicalAtkLv : BuffType.IncreaseSpecialAtkLv, 1);
        LeaveTimeToRead();
    }

    /// <summary>
    /// Shows a single line at the first dangerous move found, without naming the move or its user.
    /// With no opponents nothing matches and it stays silent.
    /// </summary>
    public static void AnticipationProc(JxCharacterEntity owner)
    {
        if (
            !OpponentsOf(owner).Any(opponent => opponent.m_activeSkillInfoList.Any(move => IsDangerous(opponent, move)))
        )
            return;
        owner.Tip("BATTLE_DLG_120");
        LeaveTimeToRead();

        // Exploding and one-hit moves count whatever their type. Other moves need a type factor
        // above 1 against the owner, so a neutral move does not warn.
        bool IsDangerous(JxCharacterEntity opponent, JxSkillInfo move) =>
            move.Id is SkillId.SelfDestruct or SkillId.Explosion
            || move.Has(MoveMode.E_ONE_HIT_KILL)
            || JxRBElementCntx.GetElementFactor(opponent, move, owner) > 1;
    }

    /// <summary>Names the opponents' strongest move. The first move of any opponent but the first goes unnoticed.</summary>
    public static void ForewarnProc(JxCharacterEntity owner)
    {
        var moves = OpponentsOf(owner)
            .SelectMany((opponent, index) => opponent.m_activeSkillInfoList.Skip(index == 0 ? 0 : 1));
        // With no moves to compare, MaxBy yields null and nothing is shown. The comparison uses
        // the move's own power, without types or bonuses.
        if (moves.MaxBy(move => move.m_skillPower) is not { } strongest)
            return;
        owner.TipAlone("BATTLE_DLG_121", strongest.m_name);
        LeaveTimeToRead();
    }

    /// <summary>
    /// Shows one line per item, so an opponent with equipment and an unused berry gets two. Empty
    /// slots and used berries are null entries, which OfType drops.
    /// </summary>
    public static void FriskProc(JxCharacterEntity owner)
    {
        foreach (var opponent in OpponentsOf(owner))
        {
            JxLocalItemInfo?[] carried =
            [
                opponent.GetEquipmetnItemInfo(true),
                opponent.BerriesHaveUsed ? null : opponent.GetBerryItemInfo(),
            ];
            foreach (var item in carried.OfType<JxLocalItemInfo>())
            {
                owner.TipAlone("BATTLE_DLG_127", opponent.NameInTexts, item.m_name);
                LeaveTimeToRead();
            }
        }
    }

    /// <returns>Whether the unit took its opponent's shape.</returns>
    public static bool ImposterProc(JxCharacterEntity owner)
    {
        // Looks at the first opponent only. If there is none, or its avatar already comes from an
        // illusion, the method gives up rather than trying the next one.
        if (OpponentsOf(owner) is not [{ m_isNewAvatarByIllusion: false } opponent, ..])
            return false;
        owner.Tip("BATTLE_DLG_213");
        owner.CreateNewAvatar(opponent.ModleName, opponent.m_localCharacter.m_isFlash, false);
        return true;
    }

    /// <summary>Shows the unit as the last of its team.</summary>
    private static void Disguise(JxCharacterEntity owner)
    {
        // The last unit of the team has nobody to pose as, so it keeps its own look.
        // DoBeHurtCharacteristicProc takes the disguise off again when the bearer is hurt.
        if (Store.GetTheLastUsableEnttiy(owner.GetBattleIndex()) is not { } last || last == owner)
            return;
        owner.Tip("BATTLE_DLG_212");
        owner.CreateNewAvatarForIllusion(last.ModleName, last.m_localCharacter.m_isFlash);
    }

    /// <summary>
    /// The sun and rain tests go through the weather families, so the strong forms count as well.
    /// </summary>
    private static string? EntryTip(Characteristic characteristic, BattleWeatherType weather) =>
        characteristic switch
        {
            SwiftSwim when weather.IsRain() => "BATTLE_DLG_093",
            Chlorophyll when weather.IsSun() => "BATTLE_DLG_094",
            FlowerGift when weather.IsSun() => "BATTLE_DLG_132",
            Pressure => "BATTLE_DLG_067",
            MagicGuard => "BATTLE_DLG_131",
            HeavyMetal => "BATTLE_DLG_226",
            LightMetal => "BATTLE_DLG_227",
            Turboblaze => "BATTLE_DLG_220",
            Teravolt => "BATTLE_DLG_221",
            _ => null,
        };

    /// <summary>With no opponent on the field yet, those about to come in are intimidated instead.</summary>
    private static List<JxCharacterEntity> IntimidatedBy(JxCharacterEntity owner)
    {
        // In real PvP this list is final, even when empty; the fallback to units still waiting in
        // the wave pools belongs to the other modes.
        if (Store.IsRealPvp())
            return Store.GetCurrRealPvpEnemyList(owner.GetBattleIndex());
        return Store.GetFightingEnemyList(owner.GetBattleIndex(), true) is { Count: > 0 } fighting
            ? fighting
            : [.. Store.FindUsableWavePoolsWithoutSelf(owner).SelectMany(pool => pool.m_characterList)];
    }

    private static List<JxCharacterEntity> OpponentsOf(JxCharacterEntity owner) =>
        JxBattleDataMgr.GetCurrOpponentEntityList(owner);

    private static void LeaveTimeToRead() => Store.SetDelayStartNextRound(true);
}
