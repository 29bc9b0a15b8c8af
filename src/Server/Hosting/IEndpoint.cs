using Microsoft.AspNetCore.Http;

namespace Fernreach.Server.Hosting;

/// <summary>Serves plain HTTP, such as downloads, below a path. Every class that implements this is found and mounted.</summary>
public interface IEndpoint
{
    PathString Path { get; }

    Task Serve(HttpContext context, StandInServer server);
}
