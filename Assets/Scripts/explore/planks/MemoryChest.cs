namespace Tarnwel;

/// <summary>
/// A container that offers a memory plank to a hero who comes near. Its room calls <see cref="Step"/> in every frame.
/// </summary>
public sealed partial class MemoryChest : Component
{
    public enum Look { Chest, Tentacle, Bell, Cryo }

    /// <summary>Seconds for which one frame of the chest's sheets is shown.</summary>
    const float FRAME = 0.04f;

    [Party] public static readonly List<MemoryChest> All = [];

    /// <summary>Names the chest in saved games; null for one that isn't saved.</summary>
    public string SaveKey;

    /// <summary>Whether the chest stands in the open, for show. It runs by itself then, and isn't saved.</summary>
    public bool Free;

    Look look;

    /// <summary>Sorting order of the plank at rest.</summary>
    int order;
    SpriteRenderer body;
    MemoryPlank plank;

    /// <summary>
    /// Frames of the opening, and of what follows: a bell closes each time; once empty, a tentacle curls up and a capsule sinks.
    /// </summary>
    Sprite[] frames, endFrames;

    /// <summary>Frames played: t of the opening, or of a bell's closing; curlT of a tentacle's or capsule's end.</summary>
    float t, curlT;

    /// <summary>Whether an emptied tentacle or capsule has come to rest; the other looks don't use it.</summary>
    bool curled;

    /// <summary>The nearest body; while the plank is busy, still the one with which that began.</summary>
    PlayerBody held;

    /// <summary>How much of the chest is seen in this frame, 0 to 1.</summary>
    float seen;

    public float X { get; set; }

    /// <summary>Whether the plank has arrived in a backpack. Emptied is true earlier.</summary>
    public bool Taken => plank.Lives() && plank.Taken;

    /// <summary>Whether the plank is in a backpack, or on its way into one that has room.</summary>
    public bool Emptied => plank.Lives() && plank.InPack;

    /// <summary>Whether the body is a walker that is near enough and has room for the plank.</summary>
    public bool CanGiveTo(PlayerBody body) => body is Protagonist hero && hero.CanTakePlank(X, GameConfig.I.pack.chestOpenDist);

    bool Visible => seen > RoomShell.FAINTEST;
    int LastFrame => frames.Length - 1;

    /// <param name="ord">Sorting order of the plank at rest; the chest is just in front of it.</param>
    /// <param name="molOrder">Sorting order of the plank's pixels while they fly.</param>
    public void Init(SceneObject parent, float x, int ord, Material mat, int molOrder, Look kind)
    {
        Object.SetParent(parent);
        (X, look, order) = (x, kind, ord);
        (frames, endFrames) = kind switch
        {
            Look.Tentacle => ([.. Sheet("plank_tentacle"), .. Sheet("plank_tentacle2")], Sheet("plank_tentacle_spent")),
            Look.Bell => (Sheet("plank_bell_open"), Sheet("plank_bell_close")),
            Look.Cryo => (Sheet("plank_cryo"), Sheet("plank_cryo_spent")),
            _ => (Sheet("chest_memory"), (Sprite[])[]),
        };
        body = Object.AddSprite("chest", mat, ord + 1, shown: false);
        ghost = Object.AddSprite("chest spent", mat, ord + 2, shown: false);
        plank = new SceneObject("MemoryPlank").Add<MemoryPlank>();
        plank.Init(Object, ord, mat, molOrder);
        rings = new(Object, ord + 2, smooth: false);
        All.Add(this);
    }

    static Sprite[] Sheet(string name) => Tex.Frames(name);

    /// <summary>Restores a chest that had been emptied before the save.</summary>
    public void RestoreTaken()
    {
        plank.MarkTaken();
        (curled, t, spent) = (true, 0, 1);
    }

    protected override void OnFrame()
    {
        if (Free && World.I.Lives()) Step(Time.Delta, e: 1, inside: true, World.I.PlayerNear(X));
    }

    /// <param name="e">How much of the room is seen, 0 to 1.</param>
    /// <param name="inside">Whether somebody is in the room.</param>
    /// <param name="p">The nearest body.</param>
    public void Step(float dt, float e, bool inside, PlayerBody p)
    {
        if (frames.Length == 0) return;
        p = held = plank.Busy && held.Lives() ? held : p.Alive();
        seen = e;
        Object.Position = new(Maths.Round(X), 0);
        (plank.Range, plank.Alpha, plank.Reachable) = (GameConfig.I.pack.chestOpenDist, e, inside);

        bool may = p is { Machine: true } or Astronaut { SecretGuest: true };
        // Whether the chest should be open.
        bool want = plank.Busy || inside && may && !Taken && Math.Abs(p.X - X) < plank.Range;
        switch (look)
        {
            case Look.Tentacle: StepTentacle(dt, want); break;
            case Look.Bell: StepBell(dt, want); break;
            case Look.Cryo: StepCryo(dt, want); break;
            default: StepPlain(dt, want); break;
        }

        // As soon as the plank has room in a backpack, saved games have it there, and the chest as empty.
        bool was = Emptied;
        plank.Step(dt, p as Protagonist);
        if (Emptied && !was) CountPlank();
    }

    /// <summary>Counts the plank in the achievements and the statistics.</summary>
    void CountPlank()
    {
        Achievements.Plank();
        if (World.I.Alive() is not { StatsHere: true }) return;
        if (SaveKey == "cabin") GameStats.Mark("plank_cabin");
        else if (SaveKey == "forest") GameStats.Mark("plank_cave");
    }

    /// <summary>Plays the opening forwards or backwards, and returns the frame.</summary>
    int Open(float dt, bool want)
    {
        t = Maths.Toward(t, want ? LastFrame : 0, dt / FRAME);
        int frame = Maths.RoundInt(t);
        Show(frames[frame], resting: frame == 0, dt);
        return frame;
    }

    /// <summary>Plays the end of an emptied tentacle or capsule once.</summary>
    Sprite Curl(float dt)
    {
        curlT = Math.Min(curlT + dt / FRAME, endFrames.Length - 1);
        curled |= curlT >= endFrames.Length - 1;
        return endFrames.Length == 0 ? frames[0] : endFrames[curled ? endFrames.Length - 1 : Maths.RoundInt(curlT)];
    }

    /// <summary>Plays a clip when the opening has just passed a frame, forwards or backwards.</summary>
    void Cross(float from, int at, string forth, string back = null)
    {
        string clip = from < at && t >= at ? forth : from >= at && t < at ? back : null;
        if (clip != null && Visible) Sfx.At(clip, X);
    }

    void PutPlank(float x, float y, bool present, float clipBelow) =>
        (plank.Bottom, plank.Present, plank.ClipBelow) = (new(Maths.Round(X) + x, y), present, clipBelow);

    /// <summary>Returns a frame's entry, the last one for later frames: a replaced sheet may be longer than its table.</summary>
    static T At<T>(T[] table, int frame) => table[Math.Min(frame, table.Length - 1)];

    protected override void OnGone() => All.Remove(this);
}
