using System.CommandLine;

// Before anything else is loaded, which would count as the window's time.
if (args is [BenchCommand.Bare])
{
    BareLibrary.ShowWindow();
    Console.WriteLine("ready");
    return 0;
}

var root = new RootCommand("Fernreach developer tools") { Shares.Share };
var commands = typeof(IDevCommand)
    .Assembly.GetTypes()
    .Where(type => type.IsClass && type.IsAssignableTo(typeof(IDevCommand)))
    .Select(type => ((IDevCommand)Activator.CreateInstance(type)!).Describe());
foreach (var command in commands.OrderBy(command => command.Name))
    root.Add(command);
return root.Parse(args).Invoke();
