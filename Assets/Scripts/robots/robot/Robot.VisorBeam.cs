namespace Tarnwel;

// The beam with which builders raise the dome and melt piles.
public partial class Robot
{
    const float BEAM_OPEN = 0.7f, BEAM_CLOSE = 0.35f;

    /// <summary>How fast the beam's end follows what it is aimed at.</summary>
    const float BEAM_FOLLOW = 3;
    const float SWAY_DEG = 10, SWAY_TIME = 2.4f;

    /// <summary>How far the beam is open, and where it ends.</summary>
    float beamOpen;
    Vector2 beamAim;

    /// <summary>A stand has it beam there, as seen from its feet; zero for no show.</summary>
    Vector2 demoAim;

    /// <summary>Beams side by side don't sway in step.</summary>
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

    Vector2 Sway(Vector2 from, Vector2 to, float amp)
    {
        float angle = Maths.Sin(WorldTime.Now * 2 * Maths.PI / SWAY_TIME + swayPhase) * amp / Maths.TO_DEGREES;
        return from + Maths.Rotate(to - from, angle);
    }
}
