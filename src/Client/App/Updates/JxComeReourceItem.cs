namespace Fernreach.Client.App.Updates;

/// <summary>One rising line about a gained item.</summary>
public sealed class JxComeReourceItem : JxComeUpTipsItem
{
    protected override void Leave() => JxComeResourceWindow.GetInstance()?.m_tipsList.Remove(Object);
}
