using System.Globalization;

namespace Tarnwel;

/// <summary>
/// The player's own date and time, for the names and notes of files, and for new seeds in the layout screen. Code that decides play
/// must never use them.
/// </summary>
static class PlayerClock
{
    public const string TO_MINUTES = "yyyy-MM-dd HH:mm", TO_SECONDS = "yyyy-MM-dd HH:mm:ss";

#pragma warning disable RS0030 // Nothing that is simulated depends on it.
    public static DateTime Now => DateTime.Now;
#pragma warning restore RS0030

    public static string Text(string pattern) => Text(Now, pattern);
    public static string Text(DateTime at, string pattern) => at.ToString(pattern, CultureInfo.InvariantCulture);
}
