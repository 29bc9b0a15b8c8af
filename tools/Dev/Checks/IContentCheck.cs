namespace Fernreach.Dev.Checks;

/// <summary>One thing that <c>./dev check</c> verifies. Every class that implements this is found and run.</summary>
public interface IContentCheck
{
    /// <summary>Reports faults to <paramref name="report"/>. Whatever is logged as missing meanwhile is a fault too.</summary>
    void Run(CheckReport report);
}
