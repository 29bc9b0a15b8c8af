/*
 * Compares the request's path with the archives that ResourcePackages lists at that moment, so the
 * file name comes from the folder's listing and not from the request.
 */
using Microsoft.AspNetCore.Http;

namespace Fernreach.Server.App.Updates;

/// <summary>Serves the archives on offer, whole or from a byte on, and no other file.</summary>
public sealed class DownloadEndpoint : IEndpoint
{
    public PathString Path => ResourcePackages.UrlPath;

    public Task Serve(HttpContext context, StandInServer server)
    {
        // PathString ignores case, so "/downloads/UPDATE-3.zip" finds "update-3.zip".
        var name = ResourcePackages
            .List(server.Options, ResourcePackages.Updates)
            .Concat(ResourcePackages.List(server.Options, ResourcePackages.Extras))
            .Select(archive => archive.FileName)
            .FirstOrDefault(name => context.Request.Path == Path.Add("/" + name));
        // The path must be absolute, because Results.File looks for a relative one in the web
        // root.
        var result =
            name == null
                ? Results.NotFound()
                : Results.File(
                    System.IO.Path.GetFullPath(
                        name,
                        System.IO.Path.GetFullPath(ResourcePackages.FolderOf(server.Options))
                    ),
                    "application/zip",
                    enableRangeProcessing: true
                );
        return result.ExecuteAsync(context);
    }
}
