namespace Tarnwel;

// How the base takes a wreck in and lets a new walker out.
public partial class Protagonist
{
    /// <summary>Seconds in which the wreck fades.</summary>
    const float DOCK_FADE = 0.6f;

    /// <summary>Pixels per second at which the wreck goes the last bit of its way.</summary>
    const float DOCK_CREEP = 2;

    /// <summary>Seconds before the end of the rebuilding at which the gate begins to open.</summary>
    const float GATE_LEAD = 0.8f;

    /// <summary>Seconds until the rebuilding sparks again.</summary>
    float weldT;

    /// <summary>The gate that lets a new walker out of the base, or an empty one out of the hangar; null without one.</summary>
    Hq emergeGate;

    /// <summary>Lets the gate close behind the walker.</summary>
    void ReleaseGate()
    {
        KeepGateOpen(emergeGate, on: false);
        emergeGate = null;
    }

    void Dock(float dt, World w)
    {
        var hq = BaseGate(w);
        KeepGateOpen(hq, on: true);
        float target = BaseX(w);
        if (Math.Abs(target - X) > NO_STRIDE)
        {
            Advance(dt, w, MathF.Sign(target - X), target);
            return;
        }
        Advance(dt, w, want: 0, float.NaN);
        // The last stride comes to its end first.
        if (crawlVel > 0.5f || crawlU > 0) return;
        X = Maths.Toward(X, target, DOCK_CREEP * dt);
        if (hq != null)
        {
            if (hq.gate < GATE_OPEN) return;
            if (fade >= 1) Sfx.At("hero_dock", X);
            fade = Maths.Toward(fade, 0, dt / DOCK_FADE);
            if (fade > 0) return;
        }
        StartRebuild(w);
    }

    /// <summary>Removes a wreck whose pilot sits in the titan: it fades away and is rebuilt at the base.</summary>
    void Vanish(float dt, World w)
    {
        Vx = crawlVel = 0;
        var hq = BaseGate(w);
        if (fade > 0)
        {
            fade = Math.Max(0, fade - dt / DOCK_FADE);
            Pose(dt, w);
            if (fade > 0) return;
            HideWreck();
            X = BaseX(w);
            Log.Info("Шагоход разбит без пилота: собирается заново на главной базе");
            GameTrace.Ev("герой", "пустой шагоход разбит, пилот в Титане — сборка на базе");
        }
        if (hq == null || hq.Ready) StartRebuild(w);
    }

    void StartRebuild(World w)
    {
        Enter(Life.Rebuilding);
        weldT = 0;
        if (BaseGate(w) is not { } hq) return;
        KeepGateOpen(hq, on: false);
        HideWreck();
    }

    void RebuildTick(float dt, World w)
    {
        var hq = BaseGate(w);
        if (hq == null) Pose(dt, w);
        else
        {
            Headlight(dt, 0);
            Sfx.Hold(this, "hero_repair", X);
            if (lifeT >= Boost.rebuildTime - GATE_LEAD) KeepGateOpen(hq, on: true);
        }
        weldT -= dt;
        if (weldT <= 0)
        {
            weldT = Vary(0.12f, 0.35f);
            w.HotSparks(new(BaseX(w) + Vary(-16, 16), hq == null ? Vary(4, 24) : Vary(2, 6)));
        }
        if (lifeT >= Boost.rebuildTime && (hq == null || hq.gate >= GATE_OPEN)) Rebuild(w);
    }

    /// <summary>Makes the walker whole again, in the open or out of the gate.</summary>
    void Rebuild(World w)
    {
        bool seen = wreckTorso.Lives() && wreckTorso.Enabled;
        ClearLying();
        MakeWhole();
        wreckOut = seen ? APPEAR_TIME : 0;
        if (!seen) HideWreck();
        emergeGate = BaseGate(w);
        if (emergeGate != null)
        {
            X = w.BesidePartner(X, SeatNo, Facing);
            emergeGate.StartCooldown();
            KeepGateOpen(emergeGate, on: true);
            Sfx.At("hero_reborn", X);
        }
        appear = 0;
        rig.Tint(Color.White.WithAlpha(0));
        w.Sparks(Pos + new Vector2(0, 24));
    }

    /// <summary>Lets a broken walker stand whole at the base at once, without a wreck's way there.</summary>
    public void RebuildAtOnce()
    {
        if (IsWhole) return;
        X = BaseX(World.I);
        Rebuild(World.I);
    }

    /// <summary>Does what every new walker needs, wherever it comes from.</summary>
    void MakeWhole()
    {
        Enter(Life.Whole);
        torn = Grabbed = false;
        Vx = crawlU = crawlVel = invuln = hitFlash = 0;
        CrumbleScrap();
        rig.Visible = true;
        Dress();
        CoolDown();
        Energy = Math.Min(Beam.startEnergy, MaxEnergy);
    }

    /// <summary>Puts a new walker at the base at once, for a player who comes from orbit.</summary>
    public void Reborn()
    {
        ClearLying();
        MakeWhole();
        X = BaseX(World.I);
        wreckOut = 0;
        HideWreck();
        ReleaseGate();
        lampsShown = true;
        appear = headlightK = beamK = 1;
        rig.Tint(Color.White);
        LampTint(1);
        HidePack = false;
    }
}
