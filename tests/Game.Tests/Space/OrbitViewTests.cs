using Tarnwel;

namespace Game.Tests.Space;

public class OrbitViewTests
{
    [Theory]
    [InlineData(0,  OrbitView.ORBIT)]
    // The sun's shafts shine through what is in these two layers: CLEAR_LAYER on the ground, CLEAR in orbit.
    [InlineData(SunShafts.CLEAR_LAYER, OrbitView.CLEAR)]
    [InlineData(OrbitView.CLEAR, OrbitView.CLEAR)]
    [InlineData(24, 24)]   // the first view's own layer, see World.ViewOnlyLayer
    public void TheChildrenOfAThingInOrbitGetTheLayersOfOrbit(int layer, int then)
    {
        using var party = new Party("--seed=5");
        var root = new SceneObject("platform");
        OrbitView.Add(root);
        var child = new SceneObject("lamp", root) { Layer = layer };
        party.Frames(2);
        Assert.Equal(then, child.Layer);

        // Any layer but the orbit's will do.
        OrbitView.Leave(root, layer: 23);
        party.Frames(2);
        Assert.Equal(23, root.Layer);
    }

    [Fact]
    public void InSpaceTheGroundIsHiddenButForTheFramesAskedFor()
    {
        using var party = new Party("--seed=5");
        var eye = party.World.ViewCamera(0);
        int ground = eye.Mask;
        LightCore.SpaceK = 1;
        OrbitView.Unmask(frames: 3);
        foreach (int mask in (int[])[ground, ground, ground, OrbitView.OrbitMask, OrbitView.OrbitMask])
        {
            OrbitView.Apply(eye);
            Assert.Equal((mask, ground), (eye.Mask, OrbitView.GroundMask(eye)));
        }
        // A view that isn't wholly in space shows the ground again.
        LightCore.SpaceK = 0.9f;
        OrbitView.Apply(eye);
        Assert.Equal(ground, eye.Mask);
    }
}
