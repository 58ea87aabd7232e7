using System.Globalization;

namespace Tarnwel;

// Reports on the light: for the log, for long runs, and for the snow that shows pillars of light over lamps.
public static partial class LightCore
{
    /// <summary>Seconds between two reports in the log.</summary>
    const float PROBE_EVERY = 5;

    /// <summary>Strength from which on a light counts as shining.</summary>
    const float GLOWS_FROM = 0.02f;

    /// <summary>Real time of the next report in the log.</summary>
    [Party] static double probeNext;

    /// <summary>Whether the log has the list of all that carries lamps.</summary>
    [Party] static bool probeListed;

    /// <summary>How many lights there are, in words.</summary>
    public static string Census() =>
        $"управляемых={managed.Count} на рисунках={hosts.Count} построек={floods.Count} героя={heroes.Count} " +
        $"заливок={fills.Count}";

    /// <summary>Fills the list with the managed lights and the heroes' halos that shine now.</summary>
    public static void Glows(List<(Vector2 At, Color Color, float Intensity)> into)
    {
        into.Clear();
        foreach (var lamp in managed) Add(lamp.Light);
        foreach (var hero in heroes) Add(hero.Halo);

        void Add(Light2D light)
        {
            if (IntensityOf(light) > GLOWS_FROM && light.Object.ActiveInTree)
                into.Add((light.Object.Position, light.Color, light.Intensity));
        }
    }

    static float IntensityOf(Light2D light) => light.Lives() && light.Enabled ? light.Intensity : 0;

    static void ProbeLog()
    {
        if (!probeListed) Log.Info(Emitters());
        probeListed = true;
        if (Time.RealNow < probeNext) return;
        probeNext = Time.RealNow + PROBE_EVERY;
        var slots = hosts.SelectMany(host => host.Slots).ToList();
        int overlays = slots.Count(slot => slot.Over is { Enabled: true }),
            lights = slots.Count(slot => slot.Light is { Enabled: true });
        var hero = heroes.FirstOrDefault();
        float lampK = LightK(hero?.Beam.Alive()?.Object.Position.X ?? float.NaN);
        Log.Info(string.Create(CultureInfo.InvariantCulture,
            $"свет: темнота={Darkness:F2} небо={SkyDark:F2} свет=({Lit.R:F2},{Lit.G:F2},{Lit.B:F2}) огни×{lampK:F2} " +
            $"рисунок ламп {overlays}, огней {lights}; " +
            $"фара {IntensityOf(hero?.Beam):F2}, ореол {IntensityOf(hero?.Halo):F2}; кровь={Blood:F2}"));
    }

    static string Emitters()
    {
        var groups = hosts.GroupBy(host => host.Names).OrderBy(group => group.Key, StringComparer.Ordinal).Select(group =>
        {
            var slots = group.SelectMany(host => host.Slots).ToList();
            return $"{group.Key}×{group.Count()} (ламп {slots.Count}, огней {slots.Count(slot => slot.Light != null)})";
        });
        return $"свет: излучатели — {string.Join(", ", groups.DefaultIfEmpty("нет"))}; масок {masksBuilt}" +
            (CanRead ? "" : ", рисунок ламп не горит: листы читать нечем");
    }
}
