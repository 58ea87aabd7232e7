using Tarnwel;

namespace Game.Tests.Stands;

public class GaitTests
{
    /// <summary>A strip of 8 frames, which once played at 9 frames per second, however fast its walker was.</summary>
    /// <param name="cap">most frames per second, or 0 for no ceiling</param>
    /// <param name="stride">pixels that the feet cover in one walk cycle</param>
    /// <param name="speed">pixels per second</param>
    /// <param name="capped">whether the ceiling holds for this walker</param>
    /// <param name="honest">frames per second at which the feet don't skid</param>
    /// <param name="now">frames per second under the ceiling</param>
    /// <param name="held">whether the ceiling slows the strip</param>
    /// <param name="slip">pixels that the feet skid in one walk cycle</param>
    /// <param name="oldSlip">the same as the game once was</param>
    [Theory]
    [InlineData(24, 24, 48,  true,  16,     16,     false, 0,      18.667)]
    [InlineData(24, 24, 100, true,  33.333, 24,     true,  9.333,  64.889)]
    [InlineData(0,  24, 100, true,  33.333, 33.333, false, 0,      64.889)]
    [InlineData(24, 24, 100, false, 33.333, 33.333, false, 0,      64.889)]
    [InlineData(24, 0,  90,  true,  0,      0,      false, 0,      80)]
    public void FeetSkidWhenTheirStripIsTooSlow(
        float cap, float stride, float speed, bool capped, float honest, float now, bool held, float slip, float oldSlip)
    {
        using var party = new Party("--seed=5");
        GameConfig.I.camera.stepFpsCap = cap;
        var gait = new GaitStand.Gait("", stride, Cycle: 8, ByTime: _ => 9) { Capped = capped };
        Assert.Equal((honest, now), (gait.Honest(speed), gait.ByPath(speed)), Near);
        Assert.Equal(held, gait.HeldBack(speed));
        Assert.Equal((slip, oldSlip), (gait.Slip(speed, gait.ByPath(speed)), gait.Slip(speed, gait.ByTime(speed))), Near);
    }

    static bool Near((float, float) a, (float, float) b) =>
        Math.Abs(a.Item1 - b.Item1) < 0.01f && Math.Abs(a.Item2 - b.Item2) < 0.01f;

    [Theory]
    [InlineData(24, "24 кадр/с", "24 (потолок), юз +9.3 пикс (+39 %)")]
    [InlineData(0,  "снят",      "33.3, юз 0.0 пикс (0 %)")]
    public void WithoutAWindowItOnlyReports(float cap, string ceiling, string byPixels)
    {
        using var party = new Party("--seed=5", "--gait");
        GameConfig.I.camera.stepFpsCap = cap;
        party.Seconds(1);
        Assert.False(World.I.GaitOpen);
        string[] lines = [.. party.Said.Where(line => line.StartsWith("gait"))];
        Assert.Equal(10, lines.Length);
        Assert.StartsWith($"gait: стенд хода, потолок ленты {ceiling}; ", lines[0]);
        Assert.Equal("gait v=100 | Рабочий, двуногое | шаг 24 пикс, 8 кадр | честная 33.3 | " +
            $"по секундам 9, юз +64.9 пикс (+270 %) | по пикселям {byPixels}", lines[2]);
    }
}
