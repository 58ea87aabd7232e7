namespace Tarnwel;

// What is drawn around the walker at the end of nearly every frame: its backpack, its mast, its beam.
public partial class Protagonist
{
    /// <summary>How many times its whole length the beam grows per second.</summary>
    internal const float REACH_SPEED = 5.5f;
    const int ORDER_BEAM = 7601;

    /// <summary>How far the beam has grown toward its end, 0 to 1.</summary>
    float beamReach;

    /// <summary>How far the grains of energy have moved on along the beam, 0 to 1; then it begins again.</summary>
    float beamPhase;

    bool Beaming => BeamTarget.Lives() && BeamDir != 0;

    /// <summary>Moves the beam and draws all this. The backpack, when it is shown, brings its own mast.</summary>
    void Draw()
    {
        float dt = Time.Delta;
        beamReach = Maths.Toward(beamReach, Beaming ? 1 : 0, REACH_SPEED * dt);
        UpdatePack(dt);
        PackFlash(dt);
        ShieldFx(dt);
        if (!PackShown) DrawAntenna();
        if (Beaming && beamReach > 0.01f) DrawBeam();
    }

    void DrawBeam()
    {
        Vector2 from = MastTip, to = Painter.Unraised(BeamTarget.BeamAnchor());
        if (BeamDir < 0) (from, to) = (to, from);
        Sfx.Hold(this, BeamDir > 0 ? "beam_give" : "beam", X, beamReach);
        Flash.Beam(from, to, ENERGY, beamPhase, ORDER_BEAM, beamReach);
    }
}
