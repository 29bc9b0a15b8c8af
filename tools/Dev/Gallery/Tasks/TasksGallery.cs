namespace Fernreach.Dev.Gallery.Tasks;

/// <summary>The tracker, the task windows and their dialogs.</summary>
public static class TasksGallery
{
    [Shown(Save = PreparedSave.FirstRoute)]
    public static void Tracker() => JxCityTaskWindow.Create(JxTaskController.GetInstance().GetMainTask());
}
