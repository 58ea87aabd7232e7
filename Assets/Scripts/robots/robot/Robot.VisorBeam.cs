namespace Tarnwel;

// The beam with which builders raise the dome and melt piles.
public partial class Robot
{
    /// <summary>Seconds in which the beam opens and closes.</summary>
    const float BEAM_OPEN = 0.7f, BEAM_CLOSE = 0.35f;

    /// <summary>How quickly the beam's end follows its target, per second.</summary>
    const float BEAM_FOLLOW = 3;

    /// <summary>Swaying of the beam: degrees to either side, and seconds of one sway.</summary>
    const float SWAY_DEG = 10, SWAY_TIME = 2.4f;

    /// <summary>beamOpen: how far the beam is open, 0 to 1. beamAim: the place where it ends.</summary>
    float beamOpen;
    Vector2 beamAim;

    /// <summary>Place at which a test stand makes the robot beam, relative to its feet; zero for none.</summary>
    Vector2 demoAim;

    /// <summary>Radians by which this beam's sway is ahead, so that neighbours don't sway in step.</summary>
    float swayPhase;

    public void ShowBeam(Vector2 aim)
    {
        demoAim = aim;
        facing = Maths.Side(aim.X);
    }

    void DomeBeam(float dt)
    {
        var atPile = jobBlockade is { Gone: false } pile && pile.Lives() ? pile.BeamAim : null;
        var tree = World.I.Alive()?.Tree.Alive();
        bool opens = beaming && rig.Unfolded && (demoAim != default || tree != null || atPile != null);
        beamOpen = Maths.Toward(beamOpen, opens ? 1 : 0, dt / (opens ? BEAM_OPEN : BEAM_CLOSE));
        var aim = beamOpen <= 0 ? null : atPile ?? (demoAim != default ? Pos + demoAim : tree?.DomeApex);
        if (aim is not { } at)
        {
            beamAim = default;
            return;
        }
        beamAim = beamAim == default ? at : Maths.Lerp(beamAim, at, Ease.Approach(BEAM_FOLLOW * dt));

        var from = VisorPoint;
        var to = atPile != null ? beamAim : Sway(from, beamAim, SWAY_DEG);
        float open = Ease.OutQuad(beamOpen);
        BuildBeam.Draw(from, to, open, WorldTime.Now, Maths.Repeat(X * 0.013f, 7), Band + 10, reach: atPile != null);
        Sfx.Hold(this, "build_beam", X, open);
    }

    /// <summary>Returns the end of a beam after its sway. amp: degrees to either side.</summary>
    Vector2 Sway(Vector2 from, Vector2 to, float amp)
    {
        float angle = Maths.Sin(WorldTime.Now * 2 * Maths.PI / SWAY_TIME + swayPhase) * amp / Maths.TO_DEGREES;
        return from + Maths.Rotate(to - from, angle);
    }
}
