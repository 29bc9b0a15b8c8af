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

var play = new RootCommand("Fernreach") { data, server };
play.SetAction(line =>
    Launcher.Play(line.GetValue(data)?.FullName ?? Launcher.DefaultDataFolder, line.GetValue(server)?.TrimEnd('/'))
);
return play.Parse(args).Invoke();
