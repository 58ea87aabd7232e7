using static Tarnwel.MusicBoard;

namespace Tarnwel;

/// <summary>Shows on the open music board, in every frame, what Soundtrack plays and what is set in MusicLibrary.</summary>
public sealed partial class MusicBoardLive : Component
{
    /// <summary>Tells about the open album; null while its texts are being edited.</summary>
    internal Label About;

    // Parts of the board's head, and of the strip of switches below it, that change.
    internal Label Title, Album, Round, Play, Shuffle, Loop, Like, Dislike, Power, Elapsed, Length, VolumeText, FontPx;
    // Progress, Hover and Volume uncover a share of their bars, from the left.
    internal UiObject Progress, Hover, Volume, OnSwitch, KeysSwitch, MenuPauseSwitch;
    internal RawImage WaveBack, WaveFront, WaveHover;
    internal Vector2 WaveSize;
    internal ScrubBar Scrub, VolumeScrub;
    internal HoverTip ScrubTip;
    string scrubTip = "";

    /// <summary>The whole texts of which About and Album show as much as fits.</summary>
    string aboutNow, albumNow;

    /// <summary>The track that is heard or paused; null between two tracks.</summary>
    MusicLibrary.Track cur;

    /// <summary>Screen pixels per unit.</summary>
    float scale;

    /// <summary>Opacity of the marks at the playing track and its album, 0 to 1; it pulses while music is heard.</summary>
    float glow;

    protected override void OnFrame() => Paint();

    /// <summary>Shows the present state. A new board needs that at once, as it is drawn before its first OnFrame.</summary>
    internal void Paint()
    {
        // A board whose page was built again in this frame is no longer on a canvas.
        if (((UiObject)Object).Canvas is not { } canvas) return;
        var music = GameConfig.I.music;
        var before = cur;
        cur = Current();
        // Whoever still holds the waveform meant a place in the track that is over.
        if (cur != before) Scrub.Drop();
        scale = canvas.ScaleFactor;
        glow = Soundtrack.Audible ? 0.7f + 0.3f * Maths.Sin((float)(6 * Time.RealNow % (2 * Maths.PI))) : 0.6f;
        TellTrack();
        PaintButtons();
        PaintWave();
        Uncover(Volume, Maths.Clamp01(music.volume));
        VolumeText.Text = TextPool.Of($"{Maths.RoundInt(music.volume * 100)}");
        PaintSwitch(OnSwitch, music.on > 0.5f);
        PaintSwitch(KeysSwitch, music.HotkeysOn);
        PaintSwitch(MenuPauseSwitch, music.menuPause > 0.5f);
        FontPx.Text = TextPool.Of($"{ListPx}");
        PaintPacks();
        PaintTracks();
    }

    void TellTrack()
    {
        Title.Text = !Soundtrack.IsOn ? "Музыка выключена" : cur?.Title ?? "Пауза между треками";
        string author = cur?.Pack.Author;
        string album = string.IsNullOrEmpty(author) ? cur?.Pack.Name : TextPool.Of($"{cur.Pack.Name}  ·  {author}");
        ShowFitting(Album, album, ref albumNow);
        int round = Soundtrack.Round(out int rounds);
        Round.Text = cur == null ? "" : rounds < 1 ? "целиком" : TextPool.Of($"петля, круг {round} из {rounds}");
    }

    /// <summary>Shows as much of a text as fits into its label, whenever the text has changed.</summary>
    static void ShowFitting(Label label, string text, ref string now)
    {
        if (text == now) return;
        ForgeUi.Ellipsize(label, now = text, label.Box.Rect.W);
    }

    void PaintButtons()
    {
        Play.Text = Soundtrack.Audible ? I_PAUSE : I_PLAY;
        Shuffle.Color = MusicLibrary.Shuffle ? BLUE : OFF;
        Loop.Color = cur is { HasLoop: true, Loops: true } ? BLUE : OFF;
        var idle = cur != null ? SOFT : DIM;
        PaintMark(Like, cur is { Mark: >= 1 }, GOOD, idle);
        PaintMark(Dislike, cur is { Mark: < 0 }, BAD, idle);
        PaintPower(Power, cur != null, cur is { On: true });
    }

    /// <summary>
    /// Updates the waveform and its times. While it is dragged, it shows the place that the music will jump to.
    /// </summary>
    void PaintWave()
    {
        float length = Soundtrack.Length;
        bool valid = cur != null && length > SHORTEST;
        float played = !valid ? 0 : Scrub.Dragging ? Scrub.Value : Maths.Clamp01(Soundtrack.Elapsed / length);
        Uncover(Progress, played);
        Uncover(Hover, valid && Scrub is { Hovering: true, Dragging: false } ? Scrub.HoverValue : 0);
        var picture = WaveTexture(WaveSize, scale);
        Show(WaveBack, picture);
        Show(WaveFront, picture);
        Show(WaveHover, picture);
        Elapsed.Text = valid ? Clock(length * played) : "";
        Length.Text = valid ? Clock(length) : "";

        string tip = valid ? Clock(length * (Scrub.Dragging ? Scrub.Value : Scrub.HoverValue)) : "";
        if (tip == scrubTip) return;
        ScrubTip.Retip(scrubTip = tip);
    }

    static void Uncover(UiObject clip, float share) => clip.AnchorMax = new(share, 1);

    static void Show(RawImage image, Texture picture)
    {
        image.Enabled = picture != null;
        image.Texture = picture;
    }
}
