namespace Fernreach.Server.World.Scenes;

/// <summary>The weather that all players share.</summary>
public sealed class Forecast() : SavedState("forecast")
{
    public DateTimeOffset Until { get; set; }

    /// <summary>Weather ids by area; an area that is missing has a clear sky.</summary>
    public Dictionary<int, int> Weathers { get; set; } = [];

    /// <summary>Counts the changes, so that each player is told of each once.</summary>
    public int Edition { get; set; }
}

/// <summary>The time of day and the weather.</summary>
public sealed class Skies : Feature
{
    public const int Clear = 0,
        Sunshine = 900100001,
        Rain = 900100002,
        Sandstorm = 900100003,
        Hail = 900100004,
        Fog = 900100005,
        Gale = 900100008;

    /// <summary>Game seconds to a real one: a day lasts 48 minutes.</summary>
    private const int TimeRate = 30;

    /// <summary>The hour at which the world began.</summary>
    private const int OpeningHour = 8;

    private static readonly TimeSpan Spell = TimeSpan.FromMinutes(8);

    /// <summary>One of these is drawn for each spell.</summary>
    private static readonly Dictionary<Climate, int[]> Libraries = new()
    {
        [Climate.Mild] = [Clear, Clear, Clear, Sunshine, Rain],
        [Climate.Wet] = [Clear, Clear, Rain, Rain, Fog],
        [Climate.Dry] = [Clear, Clear, Sunshine, Sunshine, Sandstorm],
        [Climate.Cold] = [Clear, Clear, Clear, Hail, Hail],
        [Climate.Misty] = [Clear, Clear, Fog, Fog, Rain],
        [Climate.Windy] = [Clear, Clear, Clear, Gale, Rain],
    };

    public int Hour => Time.Hour;

    public bool IsNight => !JxLocalWeatherAppearWeight.IsDay(Hour);

    /// <summary>When day breaks next.</summary>
    public DateTimeOffset NextDawn =>
        Now + (new TimeOnly(JxLocalWeatherAppearWeight.FirstHourOfDay, 0) - Time) / TimeRate;

    private TimeOnly Time => new TimeOnly(OpeningHour, 0).Add((Now - Call.Shared<Calendar>().Began) * TimeRate);

    private Forecast Forecast => Call.Shared<Forecast>();

    /// <summary>What this player's client was last told.</summary>
    private Told Last =>
        Call.InMemory<System.Collections.Concurrent.ConcurrentDictionary<int, Told>>().GetOrAdd(Player.Id, _ => new());

    public int WeatherAt(int areaId) => Forecast.Weathers.GetValueOrDefault(areaId);

    /// <summary>Changes an area's weather for the rest of the spell.</summary>
    public void SetWeather(int areaId, int weatherId)
    {
        Forecast.Weathers[areaId] = weatherId;
        Forecast.Edition++;
    }

    /// <summary>Turns the world's clock to the start of an hour.</summary>
    public void SetHour(int hour) =>
        Call.Shared<Calendar>().Began = Now - TimeSpan.FromHours(hour - OpeningHour) / TimeRate;

    [Listens]
    private void Pass(TimePassed _)
    {
        if (Forecast.Until == default)
        {
            // A new world starts on a clear morning.
            Forecast.Until = Now + Spell;
            if (Call.Shared<Calendar>().Began == default)
                SetHour(OpeningHour);
        }
        else if (Now >= Forecast.Until)
            DrawWeathers();

        // Clients that play on after a restart of the server have been told nothing by this one.
        bool isNews = Last.Minute?.Hour != Time.Hour || Last.Edition != Forecast.Edition;
        if (Last.Minute != (Time.Hour, Time.Minute))
            SendTime();
        if (Last.Edition != Forecast.Edition)
            SendWeather();
        if (isNews)
            Player.Raise(new SkiesChanged());
    }

    private void DrawWeathers()
    {
        Forecast.Until = Now + Spell;
        foreach (var place in Tables.Scene.m_CheckPointInfoList)
        {
            if (Libraries.TryGetValue((Climate)place.m_areaWeatherLibraryId, out var library))
                SetWeather(place.m_checkPointId, library[Random.Next(library.Length)]);
        }
    }

    [AtLogin(LoginPhase.Progress)]
    private void SendTime()
    {
        Last.Minute = (Time.Hour, Time.Minute);
        Push(
            ProtocolId.E_GAME_TIME_2081,
            new GetGameTimeSC
            {
                hour = Time.Hour,
                minute = Time.Minute,
                second = Time.Second,
                timeRate = TimeRate,
            }
        );
    }

    [AtLogin(LoginPhase.Progress)]
    private void SendWeather()
    {
        Last.Edition = Forecast.Edition;
        var message = new GetWeatherSC();
        message.weathers.AddRange(
            Tables.Scene.m_RBAreaInfoList.Select(area => new Weather
            {
                checkPointId = area.m_id,
                weatherId = WeatherAt(area.m_id),
            })
        );
        Push(ProtocolId.E_GAME_WEATHER_2091, message);
    }

    private sealed class Calendar() : SavedState("calendar")
    {
        public DateTimeOffset Began { get; set; }
    }

    private sealed class Told : LiveState
    {
        public (int Hour, int Minute)? Minute
        {
            get;
            set => field = Changed(value);
        }

        public int? Edition
        {
            get;
            set => field = Changed(value);
        }
    }
}
