namespace Tarnwel;

/// <summary>
/// The inspection station beside the rocket's pad: it grips the landed rocket, looks for blight, and throws a sick one off the
/// platform.
/// </summary>
[NotSaved("станция досмотра: живёт вместе с платформой")]
public sealed partial class PadStation
{
    /// <summary>
    /// What the arms do. Shake: rattle a sick rocket until its riders have fallen out. Yaw, Push: swing it round the mast and
    /// shove it away. Fly: wait until it has burst. Back: fold again.
    /// </summary>
    public enum Mode { Folded, Grab, Hold, Yaw, Push, Fly, Back, Shake }

    /// <summary>Pixels from the pad's middle to the mast and to the scanner's post.</summary>
    const float MAST_DX = 110, SCAN_DX = -133;

    /// <summary>Seconds in which an arm closes, and between one arm and the next.</summary>
    const float GRAB_TIME = 0.8f, GRAB_STAGGER = 0.35f;

    /// <summary>Pixels above an arm at which it is heard.</summary>
    const float ARM_SOUND_UP = 20;

    const int ARMS = 3;

    /// <summary>Width and height, in pixels, of the pictures of the mast and of the scanner's post.</summary>
    const int MAST_W = 156, MAST_H = 336, POST_W = 34, POST_H = 272;

    readonly SceneObject root;
    readonly float padX, padTop;

    readonly int rocketOrder;

    /// <summary>For each arm the frame that its closing has reached, from 0 to GRAB_N − 1.</summary>
    readonly float[] grabK = new float[ARMS];
    readonly bool[] gripHeard = new bool[ARMS];

    Mode mode;

    /// <summary>Seconds since the mode began.</summary>
    float modeT;

    /// <summary>The rocket that the station last inspected or threw off, and its blight; null before the first one.</summary>
    RocketBody body;
    RocketBlight blight;

    public PadStation(SceneObject parent, float padX, float padTop, int rocketOrder)
    {
        (this.padX, this.padTop, this.rocketOrder) = (padX, padTop, rocketOrder);
        root = new("pad_station", parent);
        MakeParts();
        DarkenLamps();
        Place();
        OrbitView.Add(root);
    }

    /// <summary>Whether the arms hold the rocket still: not while they shake it or swing it round.</summary>
    public bool Holding => mode == Mode.Hold;

    float MastX => padX + MAST_DX;
    float PostX => padX + SCAN_DX;
    float MastMidY => padTop + MAST_H / 2f;

    public void Grab()
    {
        Enter(Mode.Grab);
        Array.Clear(gripHeard);
    }

    /// <summary>Closes the arms at once, in silence.</summary>
    public void GrabNow()
    {
        Array.Fill(grabK, GRAB_N - 1);
        Enter(Mode.Hold);
        Place();
    }

    /// <summary>Folds the arms at once, in silence.</summary>
    public void LetGo()
    {
        Array.Clear(grabK);
        Enter(Mode.Folded);
    }

    public void Tick(float dt)
    {
        modeT += dt;
        switch (mode)
        {
            case Mode.Grab: CloseArms(); break;
            case Mode.Yaw: Yaw(); break;
            case Mode.Push: Push(); break;
            case Mode.Fly: Fly(dt); break;
            case Mode.Back: Back(); break;
            case Mode.Shake: ShakeTick(dt); break;
        }
        // The arms let go of the rocket before they have pushed to the end.
        if (mode == Mode.Push && flyV > 0) Fly(dt);
        CarryRocket();
        ScanTick(dt);
        AlarmTick(dt);
        AlarmBlinkers();
        WreckTick(dt);
        Place();
    }

    public void Destroy()
    {
        wreck?.Destroy();
        root.Alive()?.Discard();
    }

    void Enter(Mode next) => (mode, modeT) = (next, 0);

    float ArmSoundY(int arm) => padTop + ARM_BASE[arm] + ARM_SOUND_UP;

    void CloseArms()
    {
        for (int i = 0; i < ARMS; i++)
        {
            float shut = Maths.Clamp01((modeT - GRAB_STAGGER * i) / GRAB_TIME);
            grabK[i] = shut * (GRAB_N - 1);
            if (shut < 1 || gripHeard[i]) continue;
            gripHeard[i] = true;
            Sfx.At("station_arm_grab", padX + MAST_DX / 2, ArmSoundY(i));
        }
        if (gripHeard[^1]) Enter(Mode.Hold);
    }

    void PutRocket(Vector2 at)
    {
        (body.X, body.Y) = (at.X, at.Y);
        if (body.Root.Lives()) body.Root.Position = at;
    }

    /// <summary>Adds to a count that grows by fractions, takes its whole units out and returns them.</summary>
    static int TakeWhole(ref float count, float more)
    {
        count += more;
        int whole = (int)count;
        count -= whole;
        return whole;
    }
}
