namespace Fernreach.Desktop.Tests.Fixtures;

/// <summary>The script of the glade's popup: its button and the back key close it.</summary>
public sealed class GladePopup : Component
{
    public void Close() => Object.SetActive(false);

    protected override void OnUpdate()
    {
        if (Input.BackPressed)
            Close();
    }
}
