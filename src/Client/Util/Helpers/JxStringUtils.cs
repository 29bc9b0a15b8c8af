using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Fernreach.Client.Util.Helpers;

/// <summary>The game's log entry points, prices as the player reads them, JSON, and tests on typed text.</summary>
public static partial class JxStringUtils
{
    // Equal options share one cache across the process, which would keep a closed client from being unloaded.
    // A resolver of their own makes these unlike any other.
    private static readonly JsonSerializerOptions Json = new()
    {
        IncludeFields = true,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver(),
    };

    [Unused]
    public static void Log(string? log) => Engine.Diagnostics.Log.Info(log ?? "");

    [Unused]
    public static void LogWarning(string? log) => Engine.Diagnostics.Log.Warning(log ?? "");

    public static void LogError(string? log) => Engine.Diagnostics.Log.Error(log ?? "");

    [Unused]
    public static string GetLogStr(string log) => $"{log}, time: {JxUtils.GetCurrTimeStr()}\n";

    /// <summary>A price of the shop tables in the money of the player's language.</summary>
    public static double GetRealCurrencyVal(int srcVal) => Math.Round((double)(MoneyFactor() * srcVal), 2);

    public static double GetRealCurrencyVal(double srcVal) => Math.Round(MoneyFactor() * srcVal, 2);

    [Unused]
    public static string CentReplaceToUsd(string src) => src.Replace("Cent", "USD");

    public static string JsonSerialize<T>(T instance) => JsonSerializer.Serialize(instance, Json);

    public static T? JsonDeserialize<T>(string? content) =>
        string.IsNullOrEmpty(content) ? default : JsonSerializer.Deserialize<T>(content, Json);

    public static bool IsNumeric(char character) => char.IsAsciiDigit(character);

    public static bool IsNumeric(string? text) => !string.IsNullOrEmpty(text) && text.All(IsNumeric);

    private static float MoneyFactor() => JxUtils.ParseFloat(Localization.Get("MONEY_TYPE_FACTOR"));
}
