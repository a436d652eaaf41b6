namespace Thornvale.Game.Services;

/// <summary>Customer support. Its service exists for phones only: the buttons that lead to it hide.</summary>
public static class HelpshiftManager
{
    public static bool IsAvailable => false;

    public static void ShowFAQs() { }

    public static void ShowConversation() { }
}
