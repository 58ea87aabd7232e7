namespace Tarnwel;

/// <summary>The cryo cabin inside the derelict, behind a gate that has not been oiled since the crash.</summary>
public sealed partial class SecretCabin : SecretRoom
{
    /// <summary>Pixels from the cabin's middle to the chest.</summary>
    const float CHEST_AT = -64;

    /// <summary>Pixels from the door's middle at which "--secret" puts the hero.</summary>
    const float DEMO_ASIDE = 110;

    static readonly Plan PLAN = new("cabin", "Секретка «кабина»", SecretKit.DoorL, SecretKit.DoorR, SecretKit.InL, SecretKit.InR,
        new(0, SecretKit.OffsetY), CHEST_AT)
    {
        // Light is lost on blue walls that glow themselves.
        BeamDay = 0.3f, BeamNight = 0.36f,
    };

    Func<int, PlayerBody, bool> inDoor;
    Sprite[] frames;

    /// <summary>The gate's frame that is shown; 0 when it is shut.</summary>
    int frame;

    /// <summary>Seconds for which the moving gate has shown this frame; 0 while it rests.</summary>
    float hold;

    /// <summary>Whether the first player's hero is in any secret room.</summary>
    public static bool HeroInside => Secrets.HeroInside;

    /// <summary>How dark the street outside is for the player who is further in, 0 to 1.</summary>
    public static float WorldDim => Secrets.WorldDim;

    public void Init(Derelict d)
    {
        Build(d, d.X + SecretKit.OffsetX, PLAN, MemoryChest.Look.Cryo, "memory chest", "cabin");
        frames = Tex.Frames("secret_cabin");
        MakeOuter(frames.FirstOrDefault(), SecretKit.OffsetY);
        inDoor = (_, body) => InDoor(body);
        demo = LaunchKeys.OfWorld.Contains("--secret");
        Enabled = frames.Length > 0;
    }

    protected override void PlaceDemo(PlayerBody hero)
    {
        hero.X = DoorMid + DEMO_ASIDE;
        Log.Info($"--secret: герой у ворот кабины, {Maths.RoundInt(DoorMid)}");
    }

    protected override void MoveGate(PlayerBody a, PlayerBody b, float dt)
    {
        int openFrame = frames.Length - 1, target = Guests.GateWanted(a, b, inDoor) ? openFrame : 0;
        Guests.Gate = openFrame < 1 ? 1 : (float)frame / openFrame;
        if (frame == target)
        {
            hold = 0;
            return;
        }
        Dust(dt);
        hold += dt;
        // A slow computer may owe several frames at once.
        for (float due = Due(); frame != target && hold >= due; due = Due())
        {
            hold -= due;
            frame += Math.Sign(target - frame);
            Outer.Sprite = frames[frame];
            if (frame < SecretKit.Frames && SecretKit.Scrape[frame]) Grind((float)frame / openFrame);
            if (frame == openFrame) SlamOpen();
            else if (frame == 0) SlamShut();
        }

        float Due() => SecretKit.Hold[Math.Min(frame, SecretKit.Frames - 1)];
    }
}
