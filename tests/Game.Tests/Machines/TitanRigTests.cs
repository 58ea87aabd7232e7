using Tarnwel;

namespace Game.Tests.Machines;

public class TitanRigTests
{
    const float DT = 1 / 60f;

    static TitanRig Build(Party party)
    {
        party.Frames(5);
        var rig = new SceneObject("titan", party.World.Stage) { Position = new(1500, 0) }.Add<TitanRig>();
        rig.Init(order: 3200);
        return rig;
    }

    /// <summary>Drives the titan for a frame, but not past a wall at this world x.</summary>
    static void Drive(TitanRig rig, float axis, float wall = float.PositiveInfinity)
    {
        float wanted = rig.Drive(axis, DT), x = rig.Object.Position.X;
        if (x + wanted > wall) rig.Held(wanted, wall - x);
        rig.Object.Position = new(Math.Min(x + wanted, wall), 0);
    }

    /// <summary>
    /// Where the toes of a leg touch the ground, by its picture; null while the leg's table says that it is in the air.
    /// </summary>
    static float? Toes(TitanRig rig, int layer)
    {
        var leg = rig.LayerRenderer(layer);
        // The table holds two numbers for each frame.
        if (TitanFeetData.Contact[leg.Sprite.Texture.Name][2 * Tex.FrameOf(leg.Sprite)] == TitanFeetData.Air) return null;
        var pixels = Tex.Pixels(leg.Sprite, out int wide, out _);
        int last = Array.FindLastIndex(pixels, wide - 1, static pixel => pixel.A > 0);
        Assert.True(last >= 0, leg.Sprite.Name + " doesn't touch the ground.");
        return leg.Object.Position.X + (last - leg.Sprite.PivotPixels.X) * rig.Facing;
    }

    [Fact]
    public void APlantedFootNeverSlidesInAStartAWalkAStopOrAStomp()
    {
        using var party = new Party("--seed=5", "--peace");
        var rig = Build(party);
        var planted = new float?[4];

        // Pixels of the last stride that were done when the titan stood still. It can stop at four points of a stride.
        var stops = new HashSet<int>();

        void Step(float axis)
        {
            Drive(rig, axis);
            // The legs are the rig's layers 1 and 3.
            foreach (int leg in (int[])[1, 3])
            {
                var toes = Toes(rig, leg);
                if (toes is { } now && planted[leg] is { } was)
                    Assert.True(Math.Abs(now - was) < 0.05f, $"{rig.LayerRenderer(leg).Sprite.Name} slid by {now - was}");
                planted[leg] = toes;
            }
        }

        for (float seconds = 0.1f; seconds < 2.4f; seconds += 0.2f)
        {
            float from = rig.Object.Position.X;
            for (float t = 0; t < seconds || !rig.Standing; t += DT) Step(t < seconds ? 1 : 0);
            stops.Add(Maths.RoundInt(rig.Object.Position.X - from) % TitanData.Stride);
        }
        Assert.Equal([16, 48, 80, 112], stops.Order());

        rig.StompWanted = true;
        int frames = 0;
        for (; !rig.Stomped && frames < 300; frames++) Step(0);
        const float PAUSE = 0.5f, LIFT = 1.15f, HOLD_AND_SLAM = 0.46f;
        Assert.Equal(PAUSE + LIFT + HOLD_AND_SLAM, frames * DT, 0.05f);
        while (!rig.Standing) Step(0);
    }

    [Fact]
    public void ItTurnsOnTheSpotAndComesToAStandAgainstAWall()
    {
        using var party = new Party("--seed=5", "--peace");
        var rig = Build(party);
        float middle = rig.Center(1500);
        for (int i = 0; i < 10; i++) Drive(rig, -1);
        Assert.Equal((-1, middle, true), (rig.Facing, rig.Center(rig.Object.Position.X), rig.Standing));

        for (int i = 0; i < 300; i++) Drive(rig, i < 150 ? 1 : 0, wall: 1560);
        Assert.Equal((1560f, true), (rig.Object.Position.X, rig.Standing));
    }

    [Fact]
    public void FoldedItFitsTheShaft()
    {
        using var party = new Party("--seed=5", "--peace");
        var rig = Build(party);
        rig.ShowFold(TitanData.FoldLen - 1);
        float shaft = rig.Object.Position.X - TitanHatch.AXIS;
        float left = shaft - TitanHatch.OPEN_HALF, right = shaft + TitanHatch.OPEN_HALF;
        foreach (var ink in rig.Object.GetAll<SpriteRenderer>().Select(Tex.InkRect).OfType<Rect>())
            Assert.True(ink.X >= left && ink.Right <= right && ink.Top <= TitanHatch.DEPTH, ink.ToString());
    }
}
