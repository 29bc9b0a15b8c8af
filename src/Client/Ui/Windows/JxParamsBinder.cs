namespace Fernreach.Client.Ui.Windows;

/// <summary>Hangs values on an object, such as the record of a list row, for its click handler to read back.</summary>
public class JxParamsBinder : Component
{
    private object?[] _parames = [];

    public static void BindParams(SceneObject? go, params object?[] values) =>
        go.OrNull()?.GetOrAdd<JxParamsBinder>().BindParams(values);

    public static object?[]? GetParams(SceneObject? go) => go.OrNull()?.Get<JxParamsBinder>()?.GetParams();

    public static T? GetParam<T>(SceneObject? go, int index) =>
        GetParams(go) is { } values ? (T?)values[index] : default;

    public void BindParams(object?[] values) => _parames = values;

    public object?[] GetParams() => _parames;

    [Unused]
    public T? GetParam<T>(int index) => (T?)_parames[index];
}
