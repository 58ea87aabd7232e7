using System.Globalization;

namespace Tarnwel;

// The measurements as text, for the screen and for the log.
public sealed partial class GaitStand
{
    /// <summary>Speeds in pixels per second for which the log tells how the feet slip.</summary>
    static readonly float[] SIM_SPEEDS = [48, 100, 195];

    static string Num(float v) => v.ToString("0.#", CultureInfo.InvariantCulture);
    static string Signed(float v) => v.ToString("+0.0;-0.0;0.0", CultureInfo.InvariantCulture);
    static string Percent(float part) => (100 * part).ToString("+0;-0;0", CultureInfo.InvariantCulture) + " %";

    /// <summary>Tells by how many pixels the feet slip while the walk plays at "fps" frames per second.</summary>
    /// <param name="per">Text after the unit, such as "per cycle".</param>
    static string SlipText(Gait gait, float speed, float fps, string per = "") =>
        $"юз {Signed(gait.Slip(speed, fps))} пикс{per} ({Percent(gait.SlipPart(speed, fps))})";

    public static void Report()
    {
        float cap = GameConfig.I.camera.stepFpsCap;
        Log.Info($"gait: стенд хода, потолок ленты {(cap > 0 ? Num(cap) + " кадр/с" : "снят")}; " +
            "юз считается за круг ленты — грунт уезжает на скорость×круг, ступня на шаг");
        foreach (var gait in Table)
            foreach (float speed in SIM_SPEEDS)
            {
                // Frames per second by the old rule and by the present one. At the honest rate (честная) no foot slips.
                float byTime = gait.ByTime(speed), byPath = gait.ByPath(speed);
                Log.Info($"gait v={Num(speed)} | {gait.Title} | шаг {Num(gait.Stride)} пикс, {gait.Cycle} кадр | " +
                    $"честная {Num(gait.Honest(speed))} | по секундам {Num(byTime)}, {SlipText(gait, speed, byTime)} | " +
                    $"по пикселям {Num(byPath)}{(gait.HeldBack(speed) ? " (потолок)" : "")}, {SlipText(gait, speed, byPath)}");
            }
    }
}
