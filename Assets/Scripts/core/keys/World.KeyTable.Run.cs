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
            // Runs four times as fast, logs the state of the world, and ends after 240 game seconds or those of --simtime, 10 at least.
            new("--sim",       static (w, _) => Simulate(w)),
            new("--simtime=",  static (w, v) => w.simLength = Math.Max(Number(v, w.simLength), 10)),
            // Writes a fingerprint every 60 ticks, or every --twinevery ticks.
            new("--twin",      static (w, _) => w.TwinRun.twin = true),
            new("--twinevery=", static (w, v) => w.TwinRun.twinEvery = Whole(v)),
            // Zooms the view, for watching twins side by side.
            new("--twinview",  static (w, _) => w.TwinRun.twinView = true),
            // Empty frames that are added while the world boots.
            new("--twinlag=",  static (w, v) => w.twinLag = Whole(v)),
            // File that gets the fingerprinted worlds in full.
            new("--twinout=",  static (w, v) => w.twinDumpPath = v),
            // Tick at which a twin ends the run.
            new("--quitat=",   static (w, v) => w.TwinRun.twinQuit = Whole(v)),
            // "FILE@TICK": at that tick a twin loads this saved party, so that one sees whether the first leaks into it.
            new("--leakthen=", static (_, v) => LeakKey(v)),
        ];

        /// <summary>Keys that say with what a party begins, and how easy it is.</summary>
        static readonly Rule[] PARTY =
        [
            // The factory, the workshops and the tree's plinth work without energy and iron.
            new("--free",      static (_, _) => Cheats.FreeBuilds = true),
            // No raids. Creatures still come out of a cave after a hero who lingers in front of it.
            new("--peace",     static (_, _) => Cheats.Peace = true),
            // The hero begins without energy.
            new("--empty",     static (w, _) => w.emptyStart = true),
            // The buildings of the base are whole from the start instead of in ruins.
            new("--pristine",  static (w, _) => w.Pristine = true),
            // A blood night, with more creatures, after a day with a red sky: --omen tomorrow, --eclipse tonight.
            new("--omen",      static (_, _) => omenKey = true),
            new("--eclipse",   static (_, _) => eclipseKey = true),
            // The sol (day of the planet) with which the party begins. Nights get harder with it.
            new("--day=",      static (w, v) => w.DifficultyIndex = w.Day = Math.Max(Whole(v, w.Day), 1)),
        ];

        static void Simulate(World w)
        {
            w.simLog = true;
            Cheats.TimeScale = Time.Scale = 4;
        }

        static readonly Rule[] WEATHER =
        [
            // Weather that lasts until northern lights need an open sky.
            new("--overcast",  static (w, _) => w.wxForce = Weather.Phase.Overcast),
            new("--rain",      static (w, _) => w.wxForce = Weather.Phase.Rain),
            new("--storm",     static (w, _) => w.wxForce = Weather.Phase.Storm),
            new("--hurricane", static (w, _) => w.wxForce = Weather.Phase.Hurricane),
            new("--snow",      static (w, _) => w.wxForce = Weather.Phase.Snow),
            new("--snowstorm", static (w, _) => w.wxForce = Weather.Phase.SnowStorm),
            new("--blizzard",  static (w, _) => w.wxForce = Weather.Phase.Blizzard),
            // Rain of acid or of blood.
            new("--acid",      static (w, _) => RainOf(w, Weather.RainKind.Acid)),
            new("--blood",     static (w, _) => RainOf(w, Weather.RainKind.Blood)),
            // No wind; clouds and rain go on.
            new("--calm",      static (w, _) => w.wxCalm = true),
            // Everything is covered with rime at the start.
            new("--rime",      static (w, _) => w.wxRime = true),
            // Diamond dust: ice that glitters in the air.
            new("--diamond",   static (w, _) => w.wxDiamond = true),
            // How sharply rain or snow sets in, with its wind and gusts, from 0 to 1.
            new("--rush=",     static (w, v) => w.wxRush = Number(v, w.wxRush)),
            // Wind, from −1, full to the left, to 1.
            new("--wind=",     static (w, v) => w.wxWind = Number(v, w.wxWind)),
        ];

        /// <summary>Sets the kind of rain. If no weather was chosen yet, it rains.</summary>
        static void RainOf(World w, Weather.RainKind kind)
        {
            w.wxKind = kind;
            if (w.wxForce == Weather.Phase.Clear) w.wxForce = Weather.Phase.Rain;
        }

        /// <summary>Keys for runs with two players. Times are seconds since the start of the run.</summary>
        static readonly Rule[] COOP =
        [
            // The second player is there from the start.
            new("--coop",         static (w, _) => w.coopDemo = true),
            // The second player is kept close behind the first.
            new("--coopnear",     static (w, _) => w.coopNear = true),
            // A player whose walker lies wrecked keeps shooting flares for help.
            new("--coopsos",      static (w, _) => w.coopSos = true),
            // The titan, a war machine, dies soon after --cooptitan.
            new("--cooptitandie", static (w, _) => w.coopTitanDie = true),
            // When the second player leaves, enters the factory for ten seconds, boards the titan, and joins.
            new("--coopleave=",   static (w, v) => w.coopLeaveAt = Number(v)),
            new("--coopshop=",    static (w, v) => w.coopShopAt = Number(v)),
            new("--cooptitan=",   static (w, v) => w.coopTitanAt = Number(v)),
            new("--coopjoin=",    static (w, v) => w.coopJoinAt = Number(v)),
            // "0@5,1@8": after 5 seconds the first player is hit until he falls, after 8 the second.
            new("--coopdie=",     static (w, v) => w.CoopDieParse(v)),
            // Spare bodies at the start, in which lost players come back; 3 at most.
            new("--bodies=",      static (w, v) => w.bodiesKey = Whole(v)),
            // The party has been on the orbital platform before.
            new("--visited",      static (w, _) => w.visitedKey = true),
        ];
    }
}
