/*
 * Checks the lamps that LightCore attaches to sprites by TABLE, which gives each sheet its lamps
 * with their place, radius, tag and first frame. Some tests run a Party and look at the Light2D
 * objects below a thing; others ask Mask, Keeps, Census or Glows directly. Attached lamps follow
 * their sprite as frames run, so a test that changes the picture, the flip or the hour runs frames
 * before it looks again.
 */
using Tarnwel;
using static Tarnwel.LightCore;

namespace Game.Tests.Sky;

public sealed class LampTests
{
    /// <summary>
    /// An empty list means that no lamp shines, whether its lights are switched off or gone.
    /// </summary>
    static List<Light2D> Shining(Entity thing) =>
        [.. thing.Object.GetAll<Light2D>().Where(light => light.Enabled && light.Object.Name == "lamp_light")];

    [Fact]
    public void EveryLampOfTheTableIsOnItsPicture()
    {
        using var party = new Party("--seed=5");
        // Gathers the lamps for which no frame from their first one on yields a mask, so that one
        // failure names them all. Sheets without a picture and lamps with Pick.None have nothing
        // to be compared with.
        var missed =
            from sheet in TABLE
            let frames = Tex.Maybe(sheet.Key)
            where frames != null
            from lamp in sheet.Value
            where lamp.Pick != Pick.None && !frames.Skip(lamp.From).Any(frame => Mask(frame, lamp, "") != null)
            select $"{sheet.Key}: {lamp.Tag} {lamp.Px}";
        Assert.Empty(missed);
    }

    [Fact]
    public void LampsComeUpAtDuskAndFollowTheirThing()
    {
        using var party = new Party("--seed=5", "--peace", "--pristine", "--lightprobe");
        var w = party.World;
        party.Seconds(1);
        var rightmost = Shining(w.Hq).MaxBy(light => light.Object.LocalPosition.X);
        float byDay = rightmost.Intensity, x = rightmost.Object.LocalPosition.X;
        // Puts the clock where the day turns into night.
        w.CycleT = World.DayLength;
        // The daylight fades for five seconds.
        party.Seconds(6);
        Assert.True(rightmost.Intensity > 4 * byDay, $"{byDay} by day, {rightmost.Intensity} at night");
        // Single also demands that this line was written just once in the seven seconds so far.
        Assert.Contains("hq×1", Assert.Single(party.Said,
            line => line.StartsWith("свет: излучатели — ", StringComparison.Ordinal)));

        // Mirroring the picture has to mirror the lamp's place: x becomes -x.
        w.Hq.Spr.FlipX = true;
        party.Frames();
        Assert.Equal(-x, rightmost.Object.LocalPosition.X);
        w.Hq.Spr.Sprite = Tex.One("factory");    // not one of the headquarters' own sheets
        party.Frames();
        Assert.Empty(Shining(w.Hq));
    }

    [Fact]
    public void ALightIsCountedAndGlowsWhileItsThingIsThere()
    {
        using var party = new Party("--seed=5", "--peace", "--night");
        var (w, glows) = (party.World, new List<(Vector2 At, Color Color, float Intensity)>());
        party.Seconds(10);
        string before = Census();
        var thing = new SceneObject("thing", w.Stage) { Position = new(5000, 0) };
        World.MakeLight(thing, new(0, 7), intensity: 1, Color.White, scale: 1);
        // The new light must be counted at once, before a frame has run.
        Assert.NotEqual(before, Census());
        party.Frames(2);
        Glows(glows);
        Assert.Contains(glows, glow => glow.At == new Vector2(5000, 7));
        Assert.Contains(glows, glow => Math.Abs(glow.At.X - w.hero.X) < 1);
        thing.Active = false;
        // The same list is passed again, so Glows has to empty it first, or the glow at 5000 would
        // still be there.
        Glows(glows);
        Assert.DoesNotContain(glows, glow => glow.At.X == 5000);
    }

    [Fact]
    public void ATagOrAFrameSwitchesItsOwnLampsAlone()
    {
        using var party = new Party("--seed=5");
        var host = party.World.Stage.AddSprite("thing", sprite: Tex.One("base"));
        Assert.Null(Attach(host, offset: 1, "no such sheet"));
        // The host gets the lamps of two sheets, but only those of the sheet that it shows may
        // shine. Setting the tag to 0 puts out the lamps that bear it.
        Attach(host, offset: 1, "base", "wall").Set("кольца", 0);
        party.Frames();
        Assert.Equal(TABLE["base"].Where(lamp => lamp.Tag != "кольца").Select(lamp => lamp.Radius), Radii());
        host.Sprite = Tex.Frames("wall")[2];
        party.Frames();
        // At frame 2 only the lamps that begin with this frame are expected; one with an earlier
        // From must be out.
        Assert.Equal(TABLE["wall"].Where(lamp => lamp.From == 2).Select(lamp => lamp.Radius), Radii());

        IEnumerable<float> Radii() =>
            host.Object.GetAll<Light2D>().Where(light => light.Enabled).Select(light => light.OuterRadius);
    }

    /// <summary>The lamp is cyan, a hue of 194°.</summary>
    [Theory]
    //          pixel              pick      belongs to the lamp
    [InlineData(86,  200, 236, 255, Pick.Hue, true)]
    [InlineData(235, 250, 255, 255, Pick.Hue, true)]
    [InlineData(20,  60,  80,  255, Pick.Hue, false)]
    [InlineData(255, 178, 100, 255, Pick.Hue, false)]
    [InlineData(255, 178, 100, 128, Pick.All, true)]
    [InlineData(86,  200, 236, 127, Pick.All, false)]
    public void ALampTakesTheBrightPixelsOfItsHue(byte r, byte g, byte b, byte a, Pick pick, bool belongs) =>
        Assert.Equal(belongs, Keeps(new(r, g, b, a), pick, 194 / 360f));
}
