using System.CommandLine;

var data = new Option<DirectoryInfo>("--data")
{
    Description = "The folder for saves, settings and the log.",
    HelpName = "DIR",
};
var server = new Option<string>("--server")
{
    Description = "Plays on this server in place of the built-in one.",
    HelpName = "URL",
};
server.Validators.Add(result =>
{
    if (
        !Uri.TryCreate(result.GetValueOrDefault<string>(), UriKind.Absolute, out var address)
        || address.Scheme is not ("http" or "https")
    )
        result.AddError("--server needs an address such as http://127.0.0.1:8600");
});

var fixedSize = new Option<bool>("--fixed-size")
{
    Description = "Opens at 1280 x 720, whatever the display and the last run.",
};

var play = new RootCommand("Fernreach") { data, server, fixedSize };
play.SetAction(line =>
    Launcher.Play(
        line.GetValue(data)?.FullName ?? Launcher.DefaultDataFolder,
        line.GetValue(server)?.TrimEnd('/'),
        line.GetValue(fixedSize)
    )
);
return play.Parse(args).Invoke();
