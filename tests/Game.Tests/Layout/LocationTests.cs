/*
 * Checks where the parallax layers of a location put their pictures, masks and fog for a given
 * camera. The layers create their renderers through a callback, which stores them in a list in
 * order of creation, and the test reads them back by index. A running party is needed first,
 * because the renderers hang on its stage and the shares come from its settings.
 */
using Tarnwel;

namespace Game.Tests.Layout;

public class LocationTests
{
    static SpriteRenderer Make(Sprite sprite, int order, Material material)
    {
        var made = new SceneObject("part", World.I.Stage).Add<SpriteRenderer>();
        (made.Sprite, made.Order, made.Material) = (sprite, order, material);
        return made;
    }

    /// <summary>A place at 1000. Its parts are anchored 50 pixels beside its middle and drawn 20 pixels from there.</summary>
    [Theory]
    [InlineData(0.3f, 0.15f, 1050, 1070, 1070)]   // the camera stands over their anchor
    [InlineData(0.3f, 0.15f, 1250, 1130, 1100)]
    [InlineData(0,    0,     1250, 1070, 1070)]   // they stand with the ground
    [InlineData(7,    -2,    1250, 1270, 1070)]   // and at most keep to the screen
    public void PlanesFollowTheCameraByTheirShares(float farShare, float nearShare, float camera, float farAt, float midAt)
    {
        // The anchor is at 1000 + 50 = 1050, and a part at rest is 20 further, at 1070. A camera
        // at 1250 is 200 past the anchor, so a share of 0.3 shifts the part by 60 to 1130, and
        // 0.15 shifts it by 30 to 1100. Shares are held between 0 and 1: 7 gives the full 200, so
        // 1270, and −2 gives 1070.
        using var party = new Party("--seed=5");
        party.Frames(2);
        var cfg = GameConfig.I.worldMap;
        (cfg.layersFar, cfg.layersNear, cfg.layersMidAlpha) = (farShare, nearShare, 0.6f);
        var made = new List<SpriteRenderer>();
        var picture = new Sprite(Texture.White, new(0, 0, 4, 4), new(0.5f, 0));
        SpriteRenderer Add(Sprite sprite, int order, Material material)
        {
            made.Add(Make(sprite, order, material));
            return made[^1];
        }
        var layers = new LocationLayers(Add, fogSprite: picture, fogColor: Color.White, fogAlpha: [0.72f, 0.4f], fade: Color.Black);
        layers.Add(picture, mask: null, LocationLayers.FAR, anchor: 50, off: 20, width: 100, flip: false, World.LitMaterial);
        layers.Add(picture, picture, LocationLayers.MID, anchor: 50, off: 20, width: 100, flip: true, World.LitMaterial);
        layers.Place(1000, camera, fogHeight: 64, density: 3);

        // Both fogs come first, as the constructor makes them before any part is added. The far
        // part has no mask and so takes one place, the middle part two. Another order of creation
        // would break these indices.
        var (farFog, midFog, far, mid, mask) = (made[0], made[1], made[2], made[3], made[4]);
        Assert.Equal((farAt, midAt, midAt), (far.Object.Position.X, mid.Object.Position.X, mask.Object.Position.X));
        Assert.Equal((0.6f, 1f, 1f), (mid.Color.A, mask.Color.A, farFog.Color.A));
        // The fog reaches 80 pixels beyond a part, which is 100 wide.
        const float FOG_HALF = 130;
        // The fog is centred on the shifted part, not on its anchor: 100 / 2 + 80 = 130 to each
        // side, so a part at 1070 has fog from 940 to 1200.
        Assert.Equal(new Rect(farAt - FOG_HALF, 0, 2 * FOG_HALF, 64), farFog.Bounds);
        Assert.Equal(new Rect(midAt - FOG_HALF, 0, 2 * FOG_HALF, 64), midFog.Bounds);
    }
}
