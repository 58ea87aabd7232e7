using System.Diagnostics;
using Tarnwel;

namespace Game.Tests.Campaign;

/// <summary>
/// One party from the first pod to the colossus. Each step is a run of its own, which loads the last one's save.
/// </summary>
public class CampaignTests
{
    /// <summary>
    /// A step's name, and what the player does in it. All flights lead to the station in orbit; the biome is where the pilot
    /// comes down from there. A flight in vain costs him his rocket; after an approved flight the rocket is sent down to him.
    /// </summary>
    static readonly (string Name, Action<Pilot> Play)[] STEPS =
    [
        ("tutorial",    FirstBase.OpenThePen),
        ("oxygen",      FirstBase.FreeTheOxygen),
        ("rocket 1",    Flights.BuildRocket),
        ("launch 1",    static pilot => Flights.FlyInVain(pilot, "wastes")),
        ("cave",        Wars.BringTheFirstCaveDown),
        ("outpost",     Wars.GoThroughThePortal),
        ("rocket 2",    Flights.BuildRocket),
        ("launch 2",    static pilot => Flights.FlyInVain(pilot, "desert")),
        ("titan",       Machines.RaiseTheTitan),
        ("desert air",  FirstBase.FreeTheOxygen),
        ("den's cave",  Machines.ClearTheWay),
        ("salt den",    Machines.BeatTheSaltDen),
        ("rocket 3",    Flights.BuildRocket),
        ("launch 3",    static pilot => Flights.FlyInVain(pilot, "wastes")),
        ("titan 2",     Machines.RaiseTheTitan),
        ("eye's cave",  Machines.ClearTheWay),
        ("eye",         Machines.BeatTheEye),
        ("rocket 4",    Flights.BuildRocket),
        ("launch 4",    static pilot => Flights.FlyInVain(pilot, "megapolis")),
        ("rocket 5",    Flights.BuildRocket),
        ("launch 5",    static pilot => Flights.FlyApproved(pilot, "islands")),
        ("islands",     Flights.MeetTheRocket),
        ("island air",  FirstBase.FreeTheOxygen),
        ("launch 6",    static pilot => Flights.FlyApproved(pilot, "winter")),
        ("winter",      Flights.MeetTheRocket),
        ("winter air",  FirstBase.FreeTheOxygen),
        ("launch 7",    static pilot => Flights.FlyApproved(pilot, "megapolis")),
        ("colossus",    Machines.DriveTheColossus),
    ];

    /// <summary>A developer may play another world, and go on from the save that the step before this one has left.</summary>
    static readonly string
        seed = Environment.GetEnvironmentVariable("CAMPAIGN_SEED") ?? "5",
        from = Environment.GetEnvironmentVariable("CAMPAIGN_FROM") ?? STEPS[0].Name;

    [Fact]
    public void OnePartyPlaysItsWholeJourney()
    {
        string saves = Directory.CreateDirectory(Project.In("Build", "Campaign", seed)).FullName;
        string SaveOf(int step) => Path.Combine(saves, STEPS[step].Name + ".json");

        int first = Array.FindIndex(STEPS, step => step.Name == from);
        Assert.True(first >= 0, $"CAMPAIGN_FROM names no step: {from}");
        string file = Path.Combine(Folders.Persistent, "party.json");
        Directory.CreateDirectory(Folders.Persistent);
        if (first > 0) File.Copy(SaveOf(first - 1), file);
        for (int i = first; i < STEPS.Length; i++)
        {
            var clock = Stopwatch.StartNew();
            int sol;
            double played;
            using (var pilot = new Pilot(file, i == 0 ? ["--seed=" + seed, "--intro", "--tutorial"] : []))
            {
                double began = WorldTime.Now;
                STEPS[i].Play(pilot);
                Assert.True(pilot.World.WriteSave(), "The party can't be saved now.");
                (sol, played) = (pilot.World.Day, WorldTime.Now - began);
            }
            File.Copy(file, SaveOf(i), overwrite: true);
            double took = clock.Elapsed.TotalSeconds;
            Console.WriteLine($"Campaign: {STEPS[i].Name,-12} sol {sol,3} {played,6:0} s of play in {took,5:0.0} s");
        }
    }
}
