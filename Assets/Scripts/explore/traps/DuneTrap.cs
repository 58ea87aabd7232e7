namespace Tarnwel;

/// <summary>A dune that holds a pet. Each time a walker boosts into it, a layer of its sand is blown away.</summary>
public sealed partial class DuneTrap : Entity, IPetTrap
{
    const int LAYERS = 3;

    /// <summary>Frames per second of the pet while it is stuck, and when it is free.</summary>
    const float STUCK_FPS = 12, JOY_FPS = 16;

    /// <summary>Seconds that stand for a joy that was over long ago.</summary>
    const float LONG_AGO = 999;

    Sprite[] stuck, joy, idle;
    TwinCouriers twins;
    string stuckSound;

    /// <summary>Seconds that the pet has struggled, or been free.</summary>
    float petT;

    public PetKind Kind { get; private set; }

    /// <summary>The layers of sand that still lie on the pet.</summary>
    public int Left { get; private set; } = LAYERS;
    public bool Free { get; private set; }

    /// <summary>Makes the dune of a pet; null for a pet that doesn't exist.</summary>
    public static DuneTrap Spawn(World w, float x, string pet)
    {
        if (PetKind.Of(pet) is not { } kind)
        {
            Log.Error($"Бархан питомца: питомца «{pet}» нет в каталоге PetKind");
            return null;
        }
        var trap = new SceneObject("DuneTrap " + pet, w.Stage).Add<DuneTrap>();
        trap.Init(x, kind);
        return trap;
    }

    void Init(float x, PetKind kind)
    {
        (X, Kind, PetSole) = (x, kind, kind.Sole);
        TakeBand(BAND_FRONT, FRONT_SLOTS);
        (stuck, joy, idle) = (kind.Frames("stuck") ?? [], kind.Frames("joy") ?? [], kind.Frames("idle"));
        stuckSound = kind.Sound("stuck");
        MakeSprite(stuck, Band + L_MAIN).Object.LocalPosition = new(PetShift, -PetSole);
        MakeDune();
    }

    /// <summary>Returns the trap's record. A wave that is still on its way counts as over.</summary>
    public DuneTrapSave Capture() => new()
    {
        pet = Kind.Key, x = X, left = waving ? Left - 1 : Left, free = Free, taken = Taken, home = Home,
    };

    public void Restore(DuneTrapSave s)
    {
        if (s == null) return;
        (waving, Free, Left) = (false, s.free || s.left < 1, Math.Clamp(s.left, 0, LAYERS));
        Profile(Left, hs);
        Paint();
        (Taken, Home, petT) = (s.taken, false, Free ? LONG_AGO : 0);
        if (s.taken && s.home) Deliver();
        Spr.Enabled = !Taken;
    }

    protected override void OnFrame()
    {
        if (World.I.Alive() is not { } w || !Spr.Lives()) return;
        float dt = Time.Delta;
        if (!Home && !twins.Lives()) twins = TwinCouriers.Spawn(w, this);
        if (!Free)
        {
            Sfx.Hold(this, stuckSound, X);
            Watch(w);
        }
        if (waving) Blow(dt);
        FollowThaw();
        Grains(dt);
        DrawPet(dt);
    }

    void SetFree()
    {
        (Free, petT) = (true, 0);
        Sfx.At("pet_trap_free", X);
        Sfx.At(Kind.Sound("joy"), X);
        Log.Info($"Бархан питомца: сдут, {Kind.Name} свободен @{Maths.RoundInt(X)}");
    }

    void DrawPet(float dt)
    {
        petT += dt;
        if (Taken) return;
        if (Free) Spr.Sprite = Ready ? PetHanging : Tex.Pick(joy, (int)(petT * JOY_FPS));
        else if (stuck.Length > 0) Spr.Sprite = stuck[(int)(petT * STUCK_FPS) % stuck.Length];
    }
}
