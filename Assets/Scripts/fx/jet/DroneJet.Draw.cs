namespace Tarnwel;

// The jet's two pictures, and the smoke in the one behind. Both show the window, a part of the world around the nozzles.
public partial class DroneJet
{
    /// <summary>Radius in pixels below which a puff isn't drawn.</summary>
    const float SMALLEST_PUFF = 0.8f;

    static readonly int J_PUFF = Shaders.Id("_JPuff"), J_PUFF_A = Shaders.Id("_JPuffA");

    GpuPicture smokePicture, firePicture;
    QuadMesh fireMesh, dotMesh, puffMesh;

    /// <summary>True in every other tick. Only then smoke is drawn, since it moves slowly.</summary>
    bool smokeOdd;

    /// <summary>X and y of the window's lower left corner when the smoke was last drawn.</summary>
    int smokeOx, smokeOy;

    /// <summary>Degrees counterclockwise by which the pictures are turned: −90, 0 or 90.</summary>
    public float Spin => 90 * Math.Sign(Turn);

    void BuildPictures(int order)
    {
        smokePicture = new(new("smoke", Object), JetGpu.Canvas("jet_smoke"), Vector2.Zero, World.LitMaterial, order);
        var unlit = World.UnlitMaterial;
        firePicture = new(new("fire", Object), JetGpu.Canvas("jet_fire"), Vector2.Zero, unlit, order + 1);
        (fireMesh, dotMesh, puffMesh) = (new(Object, "jet_fire"), new(Object, "jet_dots"), new(Object, "jet_puffs"));
    }

    void Render()
    {
        Place(firePicture, ox, oy);
        if (JetGpu.Ready) RenderFire();
        smokeOdd = !smokeOdd;
        if (smokeOdd)
        {
            if (JetGpu.Ready) RenderSmoke();
            (smokeOx, smokeOy) = (ox, oy);
        }
        Place(smokePicture, smokeOx, smokeOy);
        Lights();
    }

    void Place(GpuPicture picture, int x, int y)
    {
        var shown = picture.Renderer.Object;
        (shown.Position, shown.Angle) = (Map(x, y), Spin);
    }

    /// <summary>Returns the place where a point of the simulation is shown. The simulation always fires downward.</summary>
    Vector2 Map(float x, float y)
    {
        var at = new Vector2(x, y) + Shift;
        return Turn == 0 ? at : Pivot + Math.Sign(Turn) * new Vector2(Pivot.Y - at.Y, at.X - Pivot.X);
    }

    /// <summary>Draws the puffs within the window.</summary>
    void RenderSmoke()
    {
        var box = new PixelBox();
        puffMesh.Begin();
        foreach (ref var p in Puffs)
        {
            if (!p.alive) continue;
            float r = p.Radius;
            if (r < SMALLEST_PUFF) continue;
            var at = p.pos - new Vector2(ox, oy);
            int half = (int)(1.2f * r) + 2;
            var square = PixelBox.Around(Maths.RoundInt(at.X), Maths.RoundInt(at.Y)).Within(W, H, half);
            if (square.W == 0) continue;

            // Where the three large lumps of the puff's outline lie, and the five small ones, which go round.
            float turned = p.angle2 + 0.8f * p.age;
            var lumps = new Vector4(Maths.Cos(p.angle1), Maths.Sin(p.angle1), Maths.Cos(turned), Maths.Sin(turned));
            puffMesh.Add(square, new(at, r, p.kind), lumps);
            box.Include(square);
        }
        var rect = box.Within(W, H);
        if (!smokePicture.Show(rect)) return;
        var cmd = JetGpu.Begin(ox, oy);
        cmd.SetGlobal(J_PUFF, JetColors.PUFF);
        cmd.SetGlobal(J_PUFF_A, JetColors.PUFF_A);
        JetGpu.Smoke(puffMesh.End(), rect, smokePicture.Canvas);
    }
}
