namespace Tarnwel;

// The healing beam, and the sparks where it ends.
public sealed partial class PetDoctor
{
    /// <summary>Pixels that the beam's quad reaches behind the needle's tip, past the target, and to each side.</summary>
    const float BEAM_BEHIND = 4, BEAM_PAST = 18, BEAM_HALF = 18;

    /// <summary>How many times sooner the beam has its full length than its full strength.</summary>
    const float BEAM_LEAD = 1.5f;

    /// <summary>Strength up to which the beam isn't drawn.</summary>
    const float FAINTEST_BEAM = 0.001f;

    /// <summary>Sparks per second.</summary>
    const float DOT_RATE = 40;

    /// <summary>Minimum and maximum speed of a spark, and what is added upwards, in pixels per second.</summary>
    const float DOT_SPEED_MIN = 6, DOT_SPEED_MAX = 16, DOT_LIFT = 4;

    /// <summary>Rate per second at which the air slows a spark.</summary>
    const float DOT_DRAG = 2.5f;

    static readonly Color DOT_PINK = new Color32(255, 200, 230), DOT_TURQ = new Color32(190, 255, 250);

    /// <summary>The shader's values. BEAM_A: the beam's two ends. BEAM_B: its strength and share of its length, and a clock.</summary>
    static readonly int BEAM_A = Shaders.Id("_BeamA"), BEAM_B = Shaders.Id("_BeamB");

    MeshRenderer beamMr;

    /// <summary>Sparks that are due.</summary>
    float dotT;

    void MakeBeam()
    {
        var material = Assets.Load<Material>("Materials/HealBeam");
        if (material == null) Log.Error("Пилюлька: нет материала Materials/HealBeam");
        var mesh = new Mesh { Name = "heal beam" };
        mesh.SetPositions(new Vector3[4]);
        mesh.SetIndices([0, 2, 1, 2, 3, 1]);
        var beam = new SceneObject("heal beam", Object.Parent) { Position = Vector2.Zero };
        beamMr = beam.Add<MeshRenderer>();
        (beamMr.Mesh, beamMr.Material, beamMr.SortingLayer, beamMr.Enabled) = (mesh, material, "Haze", false);
        OwnedAssets.Hold(beam, mesh);
        OrbitView.Add(beam);
    }

    void Beam(bool show)
    {
        // Hides the beam from a player who is inside a room, over which it would lie, while his partner's pet heals outside.
        beamMr.Object.Layer = Secrets.ScreenFront(out bool hidden);
        beamMr.Enabled = show && !hidden && beamK > FAINTEST_BEAM;
        if (!beamMr.Enabled) return;
        var (tip, end) = (Tip, TargetPoint);
        var along = (end - tip) / Math.Max(1, (end - tip).Length());
        var (from, to, side) = (tip - along * BEAM_BEHIND, end + along * BEAM_PAST, new Vector2(along.Y, -along.X) * BEAM_HALF);
        beamMr.Mesh.SetPositions([new(from + side, 0), new(to + side, 0), new(from - side, 0), new(to - side, 0)]);
        beamMr.Mesh.MeasureBounds();
        beamMr.Values.Set(BEAM_A, new Vector4(tip.X, tip.Y, end.X, end.Y));
        beamMr.Values.Set(BEAM_B, new Vector4(Ease.Smooth(beamK), Ease.Smooth(BEAM_LEAD * beamK), WorldTime.Now, 0));
    }

    /// <summary>Throws sparks where the beam ends.</summary>
    void Dots(float dt)
    {
        for (dotT += DOT_RATE * dt; dotT >= 1; dotT--)
        {
            var speed = SharedRandom.OnCircle * Vary(DOT_SPEED_MIN, DOT_SPEED_MAX) + new Vector2(0, DOT_LIFT);
            var color = SharedRandom.Chance(0.5f) ? DOT_PINK : DOT_TURQ;
            Motes.Emit(TargetPoint, speed, life: Vary(0.5f, 0.9f), color, size: 1, drag: DOT_DRAG, order: Spr.Order + 3,
                unlit: true);
        }
    }
}
