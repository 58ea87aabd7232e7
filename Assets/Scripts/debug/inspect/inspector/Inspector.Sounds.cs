namespace Tarnwel;

// The column of sounds.
public static partial class Inspector
{
    /// <summary>Height in pixels of the column's title strip.</summary>
    const float SOUND_TOP = 30;

    /// <summary>Pixels from the hero within which a sound counts as near.</summary>
    const float NEAR = 700;

    /// <summary>Pixels: height of a line, and from one line's top to the next.</summary>
    const float ENTRY_H = 24, LINE_STEP = 26;

    /// <summary>Pixels that a note, which describes a sound, leaves free on its left, and on both sides together.</summary>
    const float NOTE_LEFT = 24, NOTE_MARGINS = 100;

    /// <summary>
    /// An entry has three buttons to the right of its head. Pixels: margin beside the last one, and gap between two.
    /// </summary>
    const float BUTTONS_MARGIN = 6, BUTTON_GAP = 4;

    /// <summary>Pixels from one button to the next: less in a narrow window, where the sound's name needs the room.</summary>
    static float ButtonStep => Math.Clamp(MathF.Floor(ColumnW / 8), 24, 36);

    static readonly Color
        NOTE         = new(0.78f, 0.8f, 0.74f),
        MUTED_INK    = new(1, 0.45f, 0.4f),
        MUTED_BUTTON = new(0.34f, 0.14f, 0.14f);

    /// <summary>Sounds that played when the window was opened, and the last ones that had begun, newest first.</summary>
    [Lasting(WHY)] static readonly List<Sfx.Heard> heard = [], history = [];

    /// <summary>Entries that are unfolded, each by the list's name followed by the sound's.</summary>
    [Lasting(WHY)] static readonly HashSet<string> soundOpen = [];

    /// <summary>Whether the list of playing sounds leaves out those that aren't near. The history always has all.</summary>
    [Lasting(WHY)] static bool nearOnly;
    [Lasting(WHY)] static readonly List<(Label icon, string id)> playIcons = [];

    [Party] static UiObject soundBody;
    [Party] static Label nearMark;

    static void BuildSounds()
    {
        var column = AddColumn("sounds", place: 2);
        var title = Text(column, "Звуки", 16, HEAD, TextAlign.Left, bold: true);
        SettingsMenu.Fill(title, TOP_LEFT, TOP_RIGHT, new(GAP, -28), new(-150, -4));

        nearMark = GlyphButton(column, "near", TOP_RIGHT, new(-GAP, -6), new(18), "", 14, () =>
        {
            nearOnly = !nearOnly;
            ShowSounds();
        });
        SettingsMenu.At(Text(column, $"±{NEAR}", 14, INK, TextAlign.Right), TOP_RIGHT, TOP_RIGHT, new(-30, -4), new(70, 22));

        var frame = new UiObject("list", column);
        SettingsMenu.Fill(frame, Vector2.Zero, Vector2.One, Vector2.Zero, new(0, -SOUND_TOP));
        MakeScroll(frame, out soundBody);
    }

    /// <summary>Rebuilds the column of sounds.</summary>
    static void ShowSounds()
    {
        if (!soundBody.Lives()) return;
        for (int i = soundBody.Children.Count - 1; i >= 0; i--) soundBody.Children[i].DiscardNow();
        playIcons.Clear();
        nearMark.Text = nearOnly ? I_CHECK : "";

        float y = 0;
        SoundHead("Сейчас", ref y);
        float afterHead = y;
        foreach (var sound in heard)
            if (!nearOnly || Near(sound)) SoundRow(sound, "now:", ref y);
        if (y == afterHead) SoundNote("тишина", ref y);
        if (Cfg.soundHistory >= 0.5f)
        {
            y += 6;
            SoundHead("История", ref y);
            foreach (var sound in history) SoundRow(sound, "past:", ref y);
            if (history.Count == 0) SoundNote("пока пусто", ref y);
        }
        soundBody.Size = soundBody.Size with { Y = y };
        FitCard();
    }

    static bool Near(Sfx.Heard sound) =>
        !float.IsNaN(sound.X) && (World.I.Alive()?.Protagonist.Alive() is not { } hero || Math.Abs(sound.X - hero.X) <= NEAR);

    static void SoundHead(string text, ref float y) => SoundText(text, 15, HEAD, bold: true, ref y);

    /// <summary>Adds the line that stands in place of an empty list. What describes a sound is its NoteBlock.</summary>
    static void SoundNote(string text, ref float y) => SoundText(text, 14, INK, bold: false, ref y);

    static void SoundText(string text, int size, Color color, bool bold, ref float y)
    {
        var line = Text(soundBody, text, size, color, TextAlign.Left, bold);
        SettingsMenu.Fill(line, TOP_LEFT, TOP_RIGHT, new(GAP, -y - ENTRY_H), new(0, -y));
        y += LINE_STEP;
    }

    static void SoundRow(Sfx.Heard sound, string list, ref float y)
    {
        string id = sound.Id, key = list + id;
        bool open = soundOpen.Contains(key);
        var row = new UiObject("sound", soundBody);
        float note = open ? NoteBlock(row, id) : 0;
        SettingsMenu.Fill(row, TOP_LEFT, TOP_RIGHT, new(0, -y - note - ENTRY_H), new(0, -y));
        y += note + LINE_STEP;

        var head = SettingsMenu.Panel(row, "head", ROW_LINK);
        SettingsMenu.Fill(head, TOP_LEFT, TOP_RIGHT, new(0, -ENTRY_H), new(-BUTTONS_MARGIN - 3 * ButtonStep - BUTTON_GAP, 0));
        head.Add<Button>().Clicked += () =>
        {
            if (!soundOpen.Remove(key)) soundOpen.Add(key);
            ShowSounds();
        };
        var arrow = SettingsMenu.Glyph(head, open ? I_CHEV_D : I_CHEV_R, 14, HEAD);
        SettingsMenu.At(arrow, new(0, 0.5f), new(0.5f), new(12, 0), new(16));
        string name = string.IsNullOrEmpty(sound.Clip) || sound.Clip == id ? id : $"{id}  {sound.Clip}";
        var label = Text(head, name, 14, LINK, TextAlign.Left);
        SettingsMenu.Fill(label, Vector2.Zero, Vector2.One, new(24, 0), new(-4, 0));
        // Long names grow smaller instead of running under the buttons.
        (label.BestFit, label.BestFitMin, label.BestFitMax) = (true, 8, 14);

        playIcons.Add((SoundButton(row, "play", place: 2, PlayIcon(id), () =>
        {
            Sfx.TogglePreview(id);
            RefreshPlayIcons();
        }), id));
        bool muted = Sfx.IsMuted(id);
        var mute = SoundButton(row, "mute", place: 1, muted ? I_MUTE : I_VOLUME, () =>
        {
            Sfx.ToggleMute(id);
            ShowSounds();
        });
        if (muted) (mute.Color, mute.Box.Parent.Get<Image>().Color) = (MUTED_INK, MUTED_BUTTON);
        SoundButton(row, "show", place: 0, I_EYE, () => OpenSound(id));
    }

    /// <param name="place">Number of the button, counted from the right, 0 to 2.</param>
    static Label SoundButton(UiObject row, string name, int place, string icon, Action act) =>
        GlyphButton(row, name, TOP_RIGHT, new(-BUTTONS_MARGIN - place * ButtonStep, -2), new(ButtonStep - BUTTON_GAP, 20), icon,
            14, act);

    /// <summary>Shows a sound in the designer of sounds.</summary>
    static void OpenSound(string id)
    {
        Close();
        if (World.I.Lives()) World.I.OpenSound(id);
    }

    /// <summary>Adds what the catalogue says about a sound; returns its height in pixels.</summary>
    static float NoteBlock(UiObject row, string id)
    {
        var text = Text(row, NoteText(id), 13, NOTE, TextAlign.TopLeft);
        text.Wraps = true;
        float width = ColumnW - NOTE_MARGINS, height = Math.Max(20, text.HeightOf(text.Text, width) + 6);
        SettingsMenu.At(text, TOP_LEFT, TOP_LEFT, new(NOTE_LEFT, -ENTRY_H), new(width, height));
        return height;
    }

    static string NoteText(string id)
    {
        Sfx.Describe(id, out string title, out string where);
        if (title == "" && where == "") return "в каталоге нет описания";
        return title == "" ? where : where == "" ? title : title + "\n" + where;
    }

    static string PlayIcon(string id) => Sfx.Previewing(id) && !Sfx.PreviewPaused(id) ? I_PAUSE : I_PLAY;

    /// <summary>Updates the icons of the play buttons, because a preview also ends by itself.</summary>
    static void RefreshPlayIcons()
    {
        foreach (var (icon, id) in playIcons)
            if (icon.Lives()) icon.Text = PlayIcon(id);
    }
}
