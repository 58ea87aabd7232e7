using System.Reflection;

namespace Tarnwel;

// Texts and strips between the rows that are worked out from the page's values, and follow every edit.
public sealed partial class SettingsMenu
{
    /// <summary>Heights in pixels: of a text with one line, of each further line, and of a strip.</summary>
    const float NOTE_H = 26, NOTE_LINE_H = 17, STRIP_H = 40;

    /// <summary>
    /// A live note that a section computes from its values: a text (Words), or a strip (Root), drawn again when its key changes.
    /// </summary>
    sealed class Note
    {
        public Label Words;
        public UiObject Root;

        /// <summary>Draws a strip from what the method has returned; null for a text.</summary>
        public Action<object> Redraw;

        /// <summary>What the strip shows now, as its <see cref="NightStrip.Key"/>; null for a text.</summary>
        public string Key;
        public object Owner;
        public MethodInfo Method;
    }

    readonly List<Note> notes = [];

    /// <summary>
    /// Shows the text or strip that a method of the section returns, from y down. Returns the y of its lower edge, which is smaller;
    /// y itself if there is no such method.
    /// </summary>
    public float NoteRow(UiObject parent, object section, string method, float y)
    {
        if (NoteMethod(section, method) is not { } asked) return y;
        object result = asked.Invoke(section, null);
        if (result is NightStrip strip) return StripRow(parent, section, asked, strip, y);
        string text = result as string ?? "";
        float height = NOTE_H + NOTE_LINE_H * text.Count(c => c == '\n');
        var row = Panel(parent, "note", CLEAR);
        Fill(row, TOP_LEFT, Vector2.One, new(0, y - height), new(0, y));
        var words = Label(row, text, 13, AMBER, TextAlign.Left);
        Fill(words, Vector2.Zero, Vector2.One, new(TEXT_LEFT, 0), new(-24, 0));
        notes.Add(new() { Words = words, Owner = section, Method = asked });
        return y - height;
    }

    public float StripRow(UiObject parent, object section, MethodInfo m, NightStrip strip, float y)
    {
        var row = Panel(parent, "nightstrip", CLEAR);
        Fill(row, TOP_LEFT, Vector2.One, new(0, y - STRIP_H), new(0, y));
        var note = new Note { Root = row, Owner = section, Method = m };
        note.Redraw = result =>
        {
            if (result is not NightStrip next || next.Key() == note.Key) return;
            note.Key = next.Key();
            DrawStrip(row, next);
        };
        notes.Add(note);
        note.Redraw(strip);
        return y - STRIP_H;
    }

    /// <summary>Updates all notes.</summary>
    public void RefreshNotes()
    {
        for (int i = notes.Count - 1; i >= 0; i--)
        {
            var note = notes[i];
            if (note.Redraw != null && note.Root.Lives()) note.Redraw(note.Method.Invoke(note.Owner, null));
            else if (note.Redraw == null && note.Words.Lives()) note.Words.Text = note.Method.Invoke(note.Owner, null) as string;
            else notes.RemoveAt(i);
        }
    }

    static MethodInfo NoteMethod(object section, string name) => section.GetType().GetMethod(name, []);
}
