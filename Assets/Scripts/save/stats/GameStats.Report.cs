using System.Globalization;
using System.Text;

namespace Tarnwel;

// A party's record as text, for the window that shows it and for sending it to somebody. Morrowgate is the game's name in files.
public static partial class GameStats
{
    const int MINUTE = 60, HOUR = 3600;

    public static string Report(Session s)
    {
        var text = new StringBuilder();
        void Line(string line) => text.Append(line).Append('\n');
        Line("# Morrowgate stats");
        Line("# party: " + s.id);
        Line("# started: " + s.started);
        Line("# last: " + s.last);
        Line("# version: " + s.version);
        Line("# time: " + Whole(s.time));
        Line("# sols: " + s.sol.ToString(CultureInfo.InvariantCulture));
        Line("# player: " + (s.bot ? "bot" : "human"));
        Line("# start: " + Phase(s.startNight));
        Line("# dawns:" + Times(s.dawns));
        Line("# dusks:" + Times(s.dusks));
        Line("# sec sol phase code by");
        foreach (var e in s.events)
        {
            string by = e.by.Replace(" ", "");
            Line(FormattableString.Invariant($"{Whole(e.t)} {e.sol} {Phase(e.night)} {e.id}{(by == "" ? "" : " " + by)}"));
        }
        return text.ToString();
    }

    static string Phase(bool night) => night ? "night" : "day";
    static string Times(List<float> times) => string.Concat(times.Select(static t => " " + Whole(t)));

    /// <summary>The nearest whole number; a half goes to the even one.</summary>
    static string Whole(double seconds) => Math.Round(seconds).ToString("0", CultureInfo.InvariantCulture);

    /// <summary>A time as hours, minutes and seconds.</summary>
    public static string Hms(double seconds)
    {
        long all = Seconds(seconds);
        return string.Create(CultureInfo.InvariantCulture, $"{all / HOUR}:{all / MINUTE % MINUTE:00}:{all % MINUTE:00}");
    }

    /// <summary>
    /// A time in its two largest units: hours and minutes, or minutes and seconds. Nothing in the game shows it at present.
    /// </summary>
    public static string Duration(float seconds)
    {
        long all = Seconds(seconds);
        return all >= HOUR
            ? string.Create(CultureInfo.InvariantCulture, $"{all / HOUR} ч {all / MINUTE % MINUTE:00} мин")
            : string.Create(CultureInfo.InvariantCulture, $"{all / MINUTE} мин {all % MINUTE:00} с");
    }

    static long Seconds(double seconds) => double.IsFinite(seconds) && seconds > 0 ? (long)Math.Round(seconds) : 0;
}
