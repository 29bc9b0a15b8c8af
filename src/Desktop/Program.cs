/*
 * Turns the command line into one call of Launcher.Play, whose result becomes the exit code; help
 * and parse errors end the run without that call.
 */
using System.CommandLine;

PackedLibraries.Offer();

var data = new Option<DirectoryInfo>("--data")
{
    Description = "The folder for saves, settings and the log.",
    HelpName = "DIR",
};
var server = new Option<string?>("--server")
{
    Description = "Plays on this server in place of the built-in one.",
    HelpName = "ADDRESS",
    CustomParser = given =>
    {
        var address = ServerAddress.Read(given.Tokens[0].Value);
        // To Launcher.Play null means the built-in server, so without this error a mistyped
        // address would start a game there.
        if (address is null)
            given.AddError("--server needs an address such as 192.168.1.5:7420");
        return address;
    },
};

var fixedSize = new Option<bool>("--fixed-size")
{
    Description = "Opens at 1280 x 720, whatever the display and the last run.",
};

var play = new RootCommand("Fernreach") { data, server, fixedSize };
play.SetAction(line => Launcher.Play(line.GetValue(data)?.FullName, line.GetValue(server), line.GetValue(fixedSize)));

// Help, and what is wrong with the options, must be seen where there is no console too.
var answer = new StringWriter();
int code = play.Parse(args).Invoke(new() { Output = answer, Error = answer });
// Empty after a normal game; help leaves text with code 0, a bad option with another code.
if (answer.ToString().Trim() is { Length: > 0 } text)
    MessageBox.Show(text, isError: code != 0);
return code;
