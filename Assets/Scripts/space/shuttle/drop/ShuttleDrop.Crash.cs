namespace Tarnwel;

// The blow on the ground, and what it tears off.
public sealed partial class ShuttleDrop
{
    /// <summary>A torn piece of the hull: its place and speed, and whether it lies still.</summary>
    record struct Bit(SpriteRenderer Sr, Vector2 P, Vector2 V, bool Rest = false);

    /// <summary>Pixels that the pod sinks into the ground: up to the sill of its door.</summary>
    const float SILL = ShuttleBay.SILL;

    /// <summary>Pixels from the pod's middle to the edge of the crater that it strikes in snow and pollen.</summary>
    const float CRATER = 60;

    /// <summary>Numbers of sparks and of torn pieces that the crash throws up.</summary>
    const int CRASH_SPARKS = 36, BITS = 9;

    /// <summary>Sorting order of the sparks, counted from the pod's.</summary>
    const int SPARKS_OVER = 8;

    /// <summary>Pixels per second squared by which a piece falls.</summary>
    const float BIT_GRAVITY = 420;

    /// <summary>Pixels per second above which a piece that lands bounces.</summary>
    const float BIT_BOUNCE_V = 70;

    /// <summary>Shares of its speed, sideways and upwards, that a bouncing piece keeps.</summary>
    const float BIT_SLIDE = 0.45f, BIT_SPRING = 0.3f;

    static readonly Color SPARK = new(1, 0.72f, 0.3f), SOOTY = new(0.72f, 0.72f, 0.76f);

    readonly List<Bit> bits = [];

    void Crash()
    {
        if (fromOrbit) GameStats.Mark("shuttle_land");
        (x, view.Alt, rawHeat, heat) = (crashX, 0, 0, 0);
        heatPast.Clear();
        plasma.Clear();
        CrushOldWrecks();
        ShowWreck();
        Blow();
        Scatter();

        view.End();
        view = null;
        CutBrake();
        LookClosely(seat);
        if (second) LookClosely(who: 1);
        HandOver();
        Go(Stage.Impact);
        Log.Info("Челнок: удар о землю у базы");
    }

    /// <summary>Removes what is left of earlier pods right under this one: they would smoke and fall apart inside it.</summary>
    void CrushOldWrecks()
    {
        foreach (var old in Scenes.All<ShuttleDrop>())
            if (old != this && old.stage == Stage.Done && old.crashX == crashX) old.Object.Discard();
    }

    void ShowWreck()
    {
        decayF = DecayFrames();
        order = GROUND_ORDER;
        (pod.Sprite, pod.Color, pod.Order) = (decayF?[0] ?? Tex.One("shuttle_wreck"), Color.White, order);
        (door.Color, door.Order) = (SOOTY, order + DOOR_OVER);
        pod.Object.Position = new(decayF == null ? x : x + ShuttleDecayData.SHIFT, -SILL);
        door.Object.Position = new(x, -SILL);
    }

    void Blow()
    {
        w.Shake(amp: 10, time: 0.8f, x, swell: false);
        GroundJolt.Hit(x, height: 8, reach: 640, push: 0, heroPush: 0, dir: 0);
        MonsterPollen.Blow(new(x, 0), CRATER, power: 2);
        SnowCore.Blow(new(x, 0), CRATER, power: 2);
        if (w.IntroWall) IntroMounds.Rise(w);
        Sfx.At("shuttle_crash", x, y: 0);
        smoke.Impact(x, ground: 0);
        for (int i = 0; i < CRASH_SPARKS; i++)
        {
            int side = Vary(0, 1) < 0.5f ? -1 : 1;
            Vector2 at = new(x + side * Vary(0, 20), Vary(1, 10)), speed = new(side * Vary(60, 260), Vary(40, 180));
            Spark(at, speed, life: Vary(0.4f, 1.1f), gravity: 260, twinkle: 8);
        }
    }

    void Spark(Vector2 at, Vector2 speed, float life, float gravity, float twinkle) =>
        Motes.Emit(at, speed, life, SPARK, size: 1, accel: new(0, -gravity), drag: 1, twinkle: twinkle,
            order: order + SPARKS_OVER, unlit: true, floor: 0);

    /// <summary>Throws torn pieces of the hull to both sides.</summary>
    void Scatter()
    {
        if (Tex.Maybe("shuttle_bits") is not { Length: > 0 } frames) return;
        for (int i = 0; i < BITS; i++)
        {
            var sr = Object.AddSprite("shuttle_bit", World.LitMaterial, order + 1, frames[i % frames.Length]);
            sr.FlipX = Vary(0, 1) < 0.5f;
            int side = i % 2 == 0 ? -1 : 1;
            bits.Add(new(sr, P: new(x + side * Vary(4, 16), Vary(6, 22)), V: new(side * Vary(40, 150), Vary(60, 170))));
        }
    }

    /// <summary>Moves the torn pieces until they lie still.</summary>
    void Bits(float dt)
    {
        for (int i = 0; i < bits.Count; i++)
        {
            var bit = bits[i];
            if (bit.Rest || !bit.Sr.Lives()) continue;
            bit.V -= new Vector2(0, BIT_GRAVITY * dt);
            bit.P += bit.V * dt;
            if (bit.P.Y <= 0) Land(ref bit);
            bit.Sr.Object.Position = Maths.Round(bit.P);
            bits[i] = bit;
        }
    }

    /// <summary>Lets a piece bounce, or come to rest if it is slow.</summary>
    void Land(ref Bit bit)
    {
        bit.P = new(bit.P.X, 0);
        bit.Rest = Math.Abs(bit.V.Y) <= BIT_BOUNCE_V;
        if (bit.Rest) return;
        bit.V *= new Vector2(BIT_SLIDE, -BIT_SPRING);
        Sfx.At("shuttle_debris", bit.P.X, y: 0);
        Dust(bit.P, new(0, 10), life: Vary(0.6f, 1), size: Vary(1.5f, 2.5f));
    }

    void Dust(Vector2 at, Vector2 speed, float life, float size) =>
        smoke.Add(at, speed, life, size, drag: 2, rise: 4, jit: 6, amt: 1);

    /// <summary>Zooms a player's view to the astronaut.</summary>
    void LookClosely(int who) => w.SetSeatZoom(who, ZoomCore.Astro, GameConfig.I.camera.astroZoom);

    /// <summary>Tells the game that those on board are on the ground from now on.</summary>
    void HandOver()
    {
        if (seat == 1 && Walker is { } walker)
        {
            walker.Reborn();
            walker.X = crashX;
            Pilot?.Enter();
        }
        if (seat != 0 || RocketDock.I.Alive() is not { } dock) return;
        dock.ShuttleLanded(crashX, resetTower);
        if (second) dock.ShuttleLandedSecond(crashX);
    }
}
