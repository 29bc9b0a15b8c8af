/*
 * Turns a posted payment report into a call to Orders.Settle for the player whose id is contained
 * in the order id, and answers with a bare status code.
 */
using Microsoft.AspNetCore.Http;

namespace Fernreach.Server.Economy.Shops;

/// <summary>Where the platform reports a payment: a posted form with the fields "order" and "token".</summary>
public sealed class PaymentEndpoint : IEndpoint
{
    public PathString Path => "/payments";

    public async Task Serve(HttpContext context, StandInServer server)
    {
        // A missing or non-numeric order field fails the parse and gets the same 400 as an
        // unreadable form.
        if (await Read(context) is not { } form || !long.TryParse(form["order"], out var orderId))
        {
            context.Response.StatusCode = StatusCodes.Status400BadRequest;
            return;
        }
        try
        {
            // Order 42000007 leads to player 42. A repeated report returns quietly from Settle, so
            // it does not end in the 403 below.
            server.Edit(Orders.PlayerOf(orderId), player => player.Get<Orders>().Settle(orderId, form["token"]));
        }
        catch (Refusal)
        {
            context.Response.StatusCode = StatusCodes.Status403Forbidden;
        }
    }

    /// <summary>Null for anything but a well-formed form.</summary>
    private static async Task<IFormCollection?> Read(HttpContext context)
    {
        try
        {
            return context.Request.HasFormContentType
                ? await context.Request.ReadFormAsync(context.RequestAborted)
                : null;
        }
        catch (Exception error) when (error is InvalidDataException or BadHttpRequestException)
        {
            return null;
        }
    }
}
