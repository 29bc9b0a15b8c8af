/*
 * Fills a mailbox row with a letter's title, sender, days left and date, and binds the row's place
 * to it for the click handler.
 */
using System.Globalization;

namespace Fernreach.Client.Social.Mail;

/// <summary>One row of the mailbox.</summary>
public sealed class JxMailBoxItem(SceneObject row)
{
    private readonly Label m_title = row.Child("Title").Require<Label>();
    private readonly Label m_source = row.Child("Source").Require<Label>();
    private readonly Label m_residueDay = row.Child("ResidueDay").Require<Label>();
    private readonly Label m_time = row.Child("Time").Require<Label>();

    /// <param name="nums">The row's place, counted from 1.</param>
    public void SetData(MailboxDate data, int nums)
    {
        m_title.Text = data.title;
        m_source.Text = $"{Localization.Get("MAILBOX_TITLE_3")} {data.m_playData.m_name}";
        // Whole days, rounded down: 172,800 seconds show as 2, and 86,399 as 0.
        m_residueDay.Text = $"{Localization.Get("MAILBOX_TITLE_4")} {data.liveTime / TimeSpan.SecondsPerDay}";
        m_time.Text = JxUISystem.Instance.ToDateTime(data.msgTime).ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
        // Parameter 0 is the place counted from 1 and parameter 1 the position counted from 0;
        // JxMailboxWindow.OnClickMailboxButton reads them in that order.
        JxParamsBinder.BindParams(row, nums, nums - 1);
    }
}
