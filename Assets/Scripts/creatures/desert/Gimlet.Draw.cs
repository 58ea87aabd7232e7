namespace Tarnwel;

// The gimlet's sheets reach down into the ground, where a second sprite shows them as a shadow.
public sealed partial class Gimlet
{
    /// <summary>Pixels of each sheet that lie under the ground.</summary>
    const float UNDER = 26;

    /// <summary>Pixels that the gimlet swims in one round of its sheet.</summary>
    const float SWIM_STRIDE = 53;

    /// <summary>Frames per second of backing off and of holding still.</summary>
    const float RETREAT_FPS = 14, HOLD_FPS = 10;

    /// <summary>Gravity of the grains of sand, in pixels per second squared.</summary>
    const float GRAIN_FALL = 180;

    /// <summary>Grains per second that the gimlet throws up while it swims or backs off.</summary>
    const float SWIM_GRAINS = 30;

    static readonly Color32 SAND = new(222, 196, 148), SAND_DARK = new(170, 136, 98);

    /// <summary>Names of the sheets, in the order of the acts.</summary>
    static readonly string[] SHEETS =
    [
        "gimlet_swim", "gimlet_retreat", "gimlet_rise", "gimlet_form", "gimlet_hold",
        "gimlet_hop", "gimlet_strike", "gimlet_dive", "gimlet_alert", "gimlet_peek",
    ];

    Sprite[][] strips;

    /// <summary>Shows the part under the ground.</summary>
    SpriteRenderer ghost;

    /// <summary>Share of a round of the swimming sheet that is over, and world x in the last frame.</summary>
    float swimPhase, lastX;

    protected override void Build()
    {
        TakeBand(BAND_ENEMY, ENEMY_SLOTS);
        strips = Array.ConvertAll(SHEETS, Tex.Frames);
        MakeSprite(strips[(int)Act.Swim], Band + L_MAIN);
        ghost = Object.AddSprite("ghost", order: ORDER_UNDERGROUND);
        UnderLook.Apply(ghost);
        (dir, lastX) = (-Side, X);
        Draw();
    }

    protected override void Animate(float dt)
    {
        T += dt;
        Advance();
        if (act == Act.Swim) swimPhase = Maths.Repeat(swimPhase + Math.Abs(X - lastX) / SWIM_STRIDE, 1);
        lastX = X;
        Tend();
        Draw();
        if (!UnderSand) return;
        UnderLook.Crumble(new(X - 14 * dir, Vary(-16, -4)), dir, dt);
        Sfx.Hold(this, "gimlet_dig", X);
        if (SharedRandom.Chance(SWIM_GRAINS * dt)) Grain(X + 10 * dir, new(Vary(5, 30) * dir, Vary(25, 55)), Vary(0.3f, 0.6f));
    }

    void Draw()
    {
        var sheet = strips[(int)act];
        if (sheet.Length == 0) return;
        int frame = act switch
        {
            Act.Swim => (int)(swimPhase * sheet.Length),
            Act.Retreat => (int)(T * RETREAT_FPS),
            Act.Hold => (int)(T * HOLD_FPS),
            _ => Math.Min(sheet.Length - 1, (int)(Progress * sheet.Length)),
        };
        Spr.Sprite = ghost.Sprite = sheet[frame % sheet.Length];
        Spr.FlipX = ghost.FlipX = dir < 0;
        Spr.Object.LocalPosition = ghost.Object.LocalPosition = new(-advanced * dir, -UNDER);
        UnderLook.Tick();
    }

    /// <summary>Plays the sound and throws the sand with which an act begins.</summary>
    void Announce()
    {
        // grains: how many. spread, up: their greatest speeds to either side and upward, in pixels per second.
        var (sound, grains, spread, up) = act switch
        {
            Act.Rise  => ("gimlet_rise",  10, 20, 70),
            Act.Form  => ("gimlet_form",  0,  0,  0),
            Act.Hop   => ("gimlet_hop",   0,  0,  0),
            Act.Dive  => ("gimlet_dive",  8,  25, 60),
            Act.Alert => ("gimlet_alert", 0,  0,  0),
            Act.Peek  => (null,           5,  15, 45),
            _         => (null,           0,  0,  0),
        };
        if (sound != null) Sfx.At(sound, X);
        for (int i = 0; i < grains; i++)
            Grain(X + 8 * dir + Vary(-10, 10), new(Vary(-spread, spread), Vary(0.4f * up, up)), Vary(0.3f, 0.7f));
    }

    void Grain(float x, Vector2 vel, float life) =>
        Motes.Emit(new(x, 0.5f), vel, life, SharedRandom.Chance(0.5f) ? SAND : SAND_DARK, size: 1,
            accel: new(0, -GRAIN_FALL), order: Band + L_MAIN + 1);
}
