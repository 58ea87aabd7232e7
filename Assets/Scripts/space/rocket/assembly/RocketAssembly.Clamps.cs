namespace Tarnwel;

// The tower's four clamps, from the top down.
public partial class RocketAssembly
{
    sealed class Clamp(SpriteRenderer picture, Sprite[] frames)
    {
        /// <summary>Seconds in which a clamp closes or opens all the way.</summary>
        const float CLAMP_TIME = 1.1f;

        /// <summary>Seconds from the start of a clamp's clank until it touches the hull.</summary>
        const float CLAMP_PUNCH = 0.33f;

        /// <summary>The frame in which a clamp touches the hull; in frame 0 it grips.</summary>
        const int CLAMP_CONTACT = 1;

        /// <summary>How far the clamp is out and how far it should be: 1 grips, 0 is drawn back.</summary>
        float ext, want;

        /// <summary>Seconds until the clamp moves.</summary>
        float delay;

        /// <summary>Whether the clamp has yet to clank: as it touches the hull, or as it lets go.</summary>
        bool clanks;

        /// <summary>Puts the clamp in a place at once.</summary>
        public void Set(float at) => (ext, want, delay, clanks) = (at, at, 0, false);

        /// <summary>Lets the clamp move to a place after some seconds.</summary>
        public void Send(float to, float after, bool heard) => (want, delay, clanks) = (to, after, heard);

        public void Move(float dt)
        {
            if (delay > 0) delay -= dt;
            else ext = Maths.Toward(ext, want, dt / CLAMP_TIME);
        }

        public void Draw()
        {
            if (frames.Length == 0) return;
            picture.Sprite = frames[FrameAt(ext)];
            bool clanksNow = want > 0 ? TouchesSoon : FrameAt(ext) > 0;
            if (!clanks || !clanksNow) return;
            clanks = false;
            Sfx.Sky("rocket_dock");
        }

        /// <summary>Whether the clamp touches the hull within CLAMP_PUNCH seconds.</summary>
        bool TouchesSoon =>
            delay < CLAMP_PUNCH && FrameAt(ext + (CLAMP_PUNCH - Math.Max(delay, 0)) / CLAMP_TIME) <= CLAMP_CONTACT;

        int FrameAt(float place) => Maths.RoundInt((1 - Ease.Smooth(place)) * (frames.Length - 1));
    }

    /// <summary>Seconds from one clamp to the next as they open, and as they close on a landed rocket.</summary>
    const float OPEN_STAGGER = 0.15f, DOCK_STAGGER = 0.18f;

    /// <summary>Seconds from a part's landing until its clamps begin to close, and by which every second clamp is later.</summary>
    const float GRIP_DELAY = 0.3f, GRIP_STAGGER = 0.2f;

    readonly Clamp[] clamps = new Clamp[CLAMPS.Length];

    /// <summary>The clamps' places. Nothing asks for them so far.</summary>
    public static Vector2[] ClampSpots => Array.ConvertAll(CLAMPS, clamp => clamp.At);

    /// <summary>Puts up the whole rocket after its landing, and closes the clamps on it from the bottom up.</summary>
    public void Dock()
    {
        ForceReady();
        SetClamps(0);
        for (int j = 0; j < clamps.Length; j++)
            clamps[j].Send(to: 1, after: (clamps.Length - 1 - j) * DOCK_STAGGER, heard: true);
        Draw();
    }

    /// <summary>Opens the clamps for the lift-off, with a clank each.</summary>
    public void ReleaseClamps() => Retract(heard: true);

    /// <summary>Opens the clamps without a sound.</summary>
    public void FoldClamps() => Retract();

    /// <summary>Opens all clamps, one shortly after the other.</summary>
    public void Retract(bool heard = false)
    {
        for (int j = 0; j < clamps.Length; j++) clamps[j].Send(to: 0, after: j * OPEN_STAGGER, heard);
    }

    void BuildClamps(int order)
    {
        for (int j = 0; j < clamps.Length; j++)
        {
            string sheet = "launch_tower_clamp" + j;
            clamps[j] = new(Root.AddSprite(sheet, World.LitMaterial, order, at: CLAMPS[j].At), Tex.Frames(sheet));
        }
    }

    /// <summary>Sets the clamps at once: shut around this number of parts, from the lowest on, and open above them.</summary>
    void SetClamps(int parts)
    {
        for (int j = 0; j < clamps.Length; j++) clamps[j].Set(CLAMPS[j].Part < parts ? 1 : 0);
    }

    /// <summary>Closes the clamps that hold a part.</summary>
    void Grip(int part)
    {
        for (int j = 0; j < clamps.Length; j++)
            if (CLAMPS[j].Part == part) clamps[j].Send(to: 1, after: GRIP_DELAY + GRIP_STAGGER * (j % 2), heard: false);
    }

    void MoveClamps(float dt)
    {
        foreach (var clamp in clamps) clamp.Move(dt);
    }
}
