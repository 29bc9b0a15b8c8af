namespace Fernreach.Client.Net.Handlers;

/// <summary>
/// Marks a method of a static class that is given every message that <typeparamref name="TListener"/> hears. It takes
/// the <see cref="RspMsgCntx"/>, and before it the listener if it needs that.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class CasesOfAttribute<TListener> : Attribute;
