using Microsoft.AspNetCore.Http;

namespace Fernreach.Server.Economy.Shops;

/// <summary>Where the platform reports a payment: a posted form with the fields "order" and "token".</summary>
public sealed class PaymentEndpoint : IEndpoint
{
    public PathString Path => "/payments";

    public async Task Serve(HttpContext context, StandInServer server)
    {
        var form = context.Request.HasFormContentType
            ? await context.Request.ReadFormAsync(context.RequestAborted)
            : FormCollection.Empty;
        if (!long.TryParse(form["order"], out var orderId))
        {
            context.Response.StatusCode = StatusCodes.Status400BadRequest;
            return;
        }
        try
        {
            server.Edit(Orders.PlayerOf(orderId), player => player.Get<Orders>().Settle(orderId, form["token"]));
        }
        catch (Refusal)
        {
            context.Response.StatusCode = StatusCodes.Status403Forbidden;
        }
    }
}
