namespace Tarnwel;

// The beam with which builders raise the dome and melt blockades.
public partial class Robot
{
    /// <summary>Seconds in which the beam opens and closes.</summary>
    const float BEAM_OPEN = 0.7f, BEAM_CLOSE = 0.35f;

    /// <summary>How quickly the beam's end follows its target, per second.</summary>
    const float BEAM_FOLLOW = 3;

    /// <summary>Swaying of the beam: degrees to either side, and seconds to sway there and back.</summary>
    const float SWAY_DEG = 10, SWAY_TIME = 2.4f;

    /// <summary>
    /// beamOpen: how far the beam is open, 0 to 1. beamShown: the same in the picture, where a body that opens up comes first.
    /// beamAim: the place at which the beam points; zero while shut.
    /// </summary>
    float beamOpen, beamShown;
    Vector2 beamAim;

    /// <summary>True if the beam melts a blockade: it then reaches all the way, and doesn't sway.</summary>
    bool beamAtBlockade;

    /// <summary>Place at which a test stand makes the robot beam, relative to its feet; zero for none.</summary>
    Vector2 demoAim;

    /// <summary>Radians by which this beam's sway is ahead, so that neighbours don't sway in step.</summary>
    float swayPhase;

    /// <summary>Makes the robot beam at a place, given in pixels from its feet. This is for shows.</summary>
    public void ShowBeam(Vector2 aim)
    {
        demoAim = aim;
        facing = Maths.Side(aim.X);
    }

    /// <summary>Opens, aims, closes and draws the beam: at the blockade that the robot melts, else at the dome's top.</summary>
    void DomeBeam(float dt)
    {
        var atBlockade = jobBlockade is { Gone: false } pile && pile.Lives() ? pile.BeamAim : null;
        var target = atBlockade ?? (demoAim != default ? Pos + demoAim : World.I.Alive()?.Tree.Alive()?.DomeApex);
        if (beaming && target is { } at)
        {
            beamOpen = Maths.Toward(beamOpen, 1, dt / BEAM_OPEN);
            if (rig.Unfolded) beamShown = Maths.Toward(beamShown, 1, dt / BEAM_OPEN);
            beamAim = beamAim == default ? at : Maths.Lerp(beamAim, at, Ease.Approach(BEAM_FOLLOW * dt));
            beamAtBlockade = atBlockade != null;
        }
        // A closing beam stays where it was, as the robot may have other work by now. If it turns away, the beam ends at once.
        else beamOpen = (beamAim.X - X) * facing < 0 ? 0 : Maths.Toward(beamOpen, 0, dt / BEAM_CLOSE);
        beamShown = Math.Min(beamShown, beamOpen);
        if (beamOpen <= 0)
        {
            beamAim = default;
            return;
        }

        var from = VisorPoint;
        var to = Painter.Unraised(beamAtBlockade ? beamAim : Sway(from, beamAim, SWAY_DEG));
        float open = Ease.OutQuad(beamShown);
        BuildBeam.Draw(from, to, open, WorldTime.Now, seed: Maths.Repeat(X * 0.013f, 7), Band + L_OVER, toTarget: beamAtBlockade);
        Sfx.Hold(this, "build_beam", X, open);
    }

    /// <summary>Returns the end of a beam after its sway. amp: degrees to either side.</summary>
    Vector2 Sway(Vector2 from, Vector2 to, float amp)
    {
        float angle = Maths.Sin(WorldTime.Now * 2 * Maths.PI / SWAY_TIME + swayPhase) * amp / Maths.TO_DEGREES;
        return from + Maths.Rotate(to - from, angle);
    }
}
