using System.Reflection;

namespace Tarnwel;

/// <summary>Notes that follow the values: what the configuration itself answers.</summary>
public sealed partial class SettingsMenu
{
    /// <summary>Builds what the section's method answers: a text or a strip of nights.</summary>
    [Unbuilt] float NoteRow(UiObject parent, object section, string method, float y) => y;
    [Unbuilt] float StripRow(UiObject parent, object section, MethodInfo m, NightStrip strip, float y) => y;

    /// <summary>Asks for all notes anew.</summary>
    [Unbuilt] void RefreshNotes() { }

    /// <summary>The page is being emptied, and its notes with it.</summary>
    [Unbuilt] void ForgetNotes() { }
}
