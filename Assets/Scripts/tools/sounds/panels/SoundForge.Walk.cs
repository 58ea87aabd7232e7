namespace Tarnwel;

// How the pitch of a sound walks: each repeat is a little higher or lower than the one before.
public sealed partial class SoundForge
{
    /// <summary>Number of repeats that the button "Послушать" plays.</summary>
    const int PREVIEWS = 200;

    /// <summary>Id of the sound whose knob panel was built last; null before the first.</summary>
    string walkRow;

    /// <summary>The signs on the switches of the open knob panel.</summary>
    Label walkCheck, randCheck, panelPreviewIcon;

    /// <summary>The sound whose walk is edited in the popup, or listened to.</summary>
    Entry walkE;

    /// <summary>A sound's walk before and after the last press on its switch for the random pitch, by the sound's id.</summary>
    readonly Dictionary<string, (PitchWalkCfg Before, PitchWalkCfg After)> randUndo = [];

    AudioSource previewVoice;
    VolumeFilter previewGain;

    /// <summary>Number of repeats that are still to be heard.</summary>
    int previewLeft;
    PitchWalkState previewState;
    AudioClip previewClip;

    /// <summary>What the next repeat plays: the accepted variant with its knobs; null if there is none.</summary>
    AudioClip PreviewNow => ChosenVariant(walkE) is > 0 and var variant && CandClip(walkE, variant) is { } clip
        ? Shaped(walkE, variant, clip)
        : null;

    void WalkControls(UiObject panel, Entry sound)
    {
        walkRow = sound.id;
        walkCheck = WalkButton(panel, row: 0, "Смена высоты", () => ToggleWalk(sound),
            "каждый подряд идущий звук строки чуть выше или ниже прежнего: часто повторяющийся не звучит одинаково");
        randCheck = WalkButton(panel, row: 1, "Рандом высоты", () => ToggleRand(sound), tip: null);
        var noSign = WalkButton(panel, row: 2, "Настройка", () => OpenWalk(sound), "шаг, направление и рандом смены высоты");
        noSign.Text = "";
        panelPreviewIcon = WalkButton(panel, row: 3, "Послушать", () =>
        {
            walkE = sound;
            PreviewWalk();
        }, tip: null);
        NoClickSound((UiObject)panelPreviewIcon.Object.Parent);
        PaintChecks(sound);
    }

    /// <summary>Adds a small button; returns the sign in front of its caption.</summary>
    Label WalkButton(UiObject panel, int row, string caption, Action click, string tip)
    {
        var button = Put(SettingsMenu.SmallButton(panel, caption, click), TOP_RIGHT, x: -8, -30 - 17 * row, w: 96, h: 14);
        IndentCaption(button, size: 9, x: 18);
        Tip(button, tip);
        return Put(AddIcon(button, ICON_PLAY, size: 9, SettingsMenu.TEXT), LEFT, x: 3, y: 0, w: 12, h: 12);
    }

    void ToggleWalk(Entry sound) => ChangeWalk(sound, c => c.on = !c.on);

    /// <summary>
    /// Switches a sound's random pitch on or off. A second press takes the first one back with all that it had set, unless the walk
    /// was changed meanwhile.
    /// </summary>
    void ToggleRand(Entry sound)
    {
        var old = WalkOf(sound.id);
        if (randUndo.Remove(sound.id, out var undo) && undo.After == old)
        {
            UseWalk(sound, undo.Before);
            return;
        }
        ChangeWalk(sound, c =>
        {
            c.rand = !c.rand;
            if (c.rand) (c.on, c.randStep) = (true, 3);   // up to 3 semitones up or down
        });
        // A random pitch that was set but silent, as the walk itself was off, isn't what a second press is meant to bring back.
        if (old.on || !old.rand) randUndo[sound.id] = (old, WalkOf(sound.id));
    }

    /// <summary>
    /// Changes how a sound's pitch walks. The change is made to a copy, as the game may be using the old numbers.
    /// </summary>
    void ChangeWalk(Entry sound, Action<PitchWalkCfg> change)
    {
        var c = Json.Read<PitchWalkCfg>(Json.Write(WalkOf(sound.id)));
        change(c);
        UseWalk(sound, c);
    }

    void UseWalk(Entry sound, PitchWalkCfg c)
    {
        SetWalk(sound, c);
        if (Plays(sound)) SetVoiceLoop(sound);
        PaintChecks(sound);
    }

    void PaintChecks(Entry sound)
    {
        PaintRandBtns(sound);
        if (walkRow != sound.id) return;
        var walk = WalkOf(sound.id);
        PaintCheck(walkCheck, walk.on);
        PaintCheck(randCheck, walk.rand);
    }

    static void PaintCheck(Label check, bool on)
    {
        if (!check.Lives()) return;
        (check.Text, check.Color) = on ? (ICON_CHECKED, SettingsMenu.ACCENT) : (ICON_UNCHECKED, SettingsMenu.MUTED);
    }

    /// <summary>Repeats the accepted variant just as the game would, or stops that.</summary>
    void PreviewWalk()
    {
        if (walkE == null) return;
        if (previewLeft > 0)
        {
            StopPreview();
            return;
        }
        if (PreviewNow == null)
        {
            Toast("Послушать можно выбранный вариант: сначала поставьте галочку");
            return;
        }
        Stop();
        if (!previewVoice.Lives())
        {
            var at = new SceneObject("SoundForgePreview", voice.Object.Parent);
            previewVoice = at.Add<AudioSource>();
            previewVoice.IgnoresPause = true;
            previewVoice.Filter = previewGain = at.Add<VolumeFilter>();
        }
        (previewState, previewLeft) = (new(), PREVIEWS);
    }

    void StopPreview()
    {
        previewLeft = 0;
        if (previewVoice.Lives()) previewVoice.Stop();
    }

    void PreviewTick()
    {
        // Without its popup or its knobs nothing would be left that stops it.
        bool shown = walkPanel is { Active: true } || panelPreviewIcon.Lives() && walkRow == walkE?.id;
        if (previewLeft > 0 && !shown) StopPreview();
        string face = previewLeft > 0 ? ICON_PAUSE : ICON_PLAY;
        if (previewIcon.Lives()) previewIcon.Text = face;
        if (panelPreviewIcon.Lives()) panelPreviewIcon.Text = face;
        if (previewLeft < 1) return;
        previewGain.Gain = VolSet(walkE) / 100f;
        if (previewVoice.Playing) return;
        previewClip = PreviewNow;
        if (previewClip == null)
        {
            StopPreview();
            return;
        }
        previewLeft--;
        previewVoice.Clip = previewClip;
        previewVoice.Pitch = PitchWalkState.Ratio(previewState.Next(WalkOf(walkE.id), (float)Time.RealNow));
        previewVoice.Play();
    }
}
