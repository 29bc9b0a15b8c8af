using System.CommandLine;

namespace Fernreach.Dev.Commands;

/// <summary>A subcommand of <c>./dev</c>. Every class that implements this is found and listed.</summary>
public interface IDevCommand
{
    Command Describe();
}
