namespace Tarnwel;

public sealed partial class World
{
    static partial class KeyTable
    {
        /// <summary>
        /// Keys that say how a run goes. Twins are runs with equal keys, which write fingerprints of their worlds to be compared.
        /// </summary>
        static readonly Rule[] RUN =
        [
            new("--demo",      static (w, _) => w.demo = true),
            new("--sim",       static (w, _) => Simulate(w)),
            new("--simtime=",  static (w, v) => w.simLength = Math.Max(Number(v, w.simLength), 10)), // Seconds, 10 at least.
            new("--twin",      static (w, _) => w.TwinRun.twin = true),
            new("--twinview",  static (w, _) => w.TwinRun.twinView = true),
            new("--twinevery=", static (w, v) => w.TwinRun.twinEvery = Whole(v)), // Ticks between two fingerprints.
            new("--twinlag=",  static (w, v) => w.twinLag = Whole(v)), // Empty frames while the world boots.
            new("--twinout=",  static (w, v) => w.twinDumpPath = v),
            new("--quitat=",   static (w, v) => w.TwinRun.twinQuit = Whole(v)), // The run's last tick.
            new("--leakthen=", static (_, v) => LeakKey(v)), // "FILE@TICK": a save, and when to load it.
            new("--free",      static (_, _) => Cheats.FreeBuilds = true),
            new("--peace",     static (_, _) => Cheats.Peace = true),
            new("--empty",     static (w, _) => w.emptyStart = true),
            new("--pristine",  static (w, _) => w.Pristine = true),
            new("--omen",      static (_, _) => omenKey = true), // A red sky tomorrow.
            new("--eclipse",   static (_, _) => eclipseKey = true), // A red sky tonight.
            new("--day=",      static (w, v) => w.DifficultyIndex = w.Day = Math.Max(Whole(v, w.Day), 1)),
        ];

        static void Simulate(World w)
        {
            w.simLog = true;
            Cheats.TimeScale = Time.Scale = 4;
        }

        static readonly Rule[] WEATHER =
        [
            new("--overcast",  static (w, _) => w.wxForce = Weather.Phase.Overcast),
            new("--rain",      static (w, _) => w.wxForce = Weather.Phase.Rain),
            new("--storm",     static (w, _) => w.wxForce = Weather.Phase.Storm),
            new("--hurricane", static (w, _) => w.wxForce = Weather.Phase.Hurricane),
            new("--snow",      static (w, _) => w.wxForce = Weather.Phase.Snow),
            new("--snowstorm", static (w, _) => w.wxForce = Weather.Phase.SnowStorm),
            new("--blizzard",  static (w, _) => w.wxForce = Weather.Phase.Blizzard),
            new("--acid",      static (w, _) => RainOf(w, Weather.RainKind.Acid)),
            new("--blood",     static (w, _) => RainOf(w, Weather.RainKind.Blood)),
            new("--calm",      static (w, _) => w.wxCalm = true),
            new("--rime",      static (w, _) => w.wxRime = true),
            new("--diamond",   static (w, _) => w.wxDiamond = true),
            new("--rush=",     static (w, v) => w.wxRush = Number(v, w.wxRush)), // How sharply rain sets in, 0 to 1.
            new("--wind=",     static (w, v) => w.wxWind = Number(v, w.wxWind)), // From −1, full to the left, to 1.
        ];

        /// <summary>Sets the kind of rain. If no weather was chosen yet, it rains.</summary>
        static void RainOf(World w, Weather.RainKind kind)
        {
            w.wxKind = kind;
            if (w.wxForce == Weather.Phase.Clear) w.wxForce = Weather.Phase.Rain;
        }

        /// <summary>Keys for runs with two players. Most values are the second of the run at which something happens.</summary>
        static readonly Rule[] COOP =
        [
            new("--coop",         static (w, _) => w.coopDemo = true),
            new("--coopnear",     static (w, _) => w.coopNear = true),
            new("--coopsos",      static (w, _) => w.coopSos = true),
            new("--cooptitandie", static (w, _) => w.coopTitanDie = true),
            new("--coopleave=",   static (w, v) => w.coopLeaveAt = Number(v)),
            new("--coopshop=",    static (w, v) => w.coopShopAt = Number(v)),
            new("--cooptitan=",   static (w, v) => w.coopTitanAt = Number(v)),
            new("--coopjoin=",    static (w, v) => w.coopJoinAt = Number(v)),
            new("--coopdie=",     static (w, v) => w.CoopDieParse(v)), // "0@5,1@8": whose hero falls, and when.
            new("--bodies=",      static (w, v) => w.bodiesKey = Whole(v)), // Spare bodies at the start.
            new("--visited",      static (w, _) => w.visitedKey = true), // The platform has been visited.
        ];
    }
}
