namespace Tarnwel;

/// <summary>Builds the rocket on its tower from three parts: 0 the engine, 1 the command module, 2 the nose.</summary>
public sealed partial class RocketAssembly
{
    /// <summary>
    /// Waiting: the workshops still make the parts. Armed: all parts wait for the hero to come. Running: the drone fetches them.
    /// Ready: the rocket is finished.
    /// </summary>
    public enum Phase { Waiting, Armed, Running, Ready }

    /// <summary>A workshop that makes one part.</summary>
    public sealed class Source
    {
        /// <summary>The part's name, for the log.</summary>
        public string Name;

        /// <summary>Whether the part is finished and waits.</summary>
        public Func<bool> Ready;

        /// <summary>
        /// Hands the part to the drone, which brings it to a place (x, y) and then calls the action with the part's picture.
        /// Returns false if that can't be.
        /// </summary>
        public Func<HeavyDrone, float, float, Action<SpriteRenderer>, bool> Pickup;

        /// <summary>Whether the part hangs on the drone, or lies at its goal while the drone takes its ropes in.</summary>
        public Func<bool> Lifted;
    }

    /// <summary>Number of parts, and index of the last one.</summary>
    internal const int PARTS = 3, NOSE = PARTS - 1;

    /// <summary>The rocket's axis, in pixels from the tower's place.</summary>
    const float AX = LaunchTower.ROCKET_AXIS;

    readonly HeavyDrone drone;
    readonly Source[] sources;

    /// <summary>World x of the headquarters, to which the hero must come.</summary>
    readonly float baseX;

    /// <summary>Sorting order of a part on the drone's ropes.</summary>
    readonly int cargoOrder;

    /// <summary>Whether each part stands on the tower.</summary>
    readonly bool[] placed = new bool[PARTS];

    Phase phase;

    /// <summary>Seconds since the last reset.</summary>
    float clock;

    /// <summary>Second of "clock" at which the rocket is ready; −1 until the last part stands on the tower.</summary>
    float readyAt;

    /// <summary>Index of the part that is to come next, which is also the number of parts that have come.</summary>
    int next;

    /// <summary>Whether the drone is out for the next part.</summary>
    bool fetching;

    public RocketAssembly(SceneObject parent, int rocketOrder, int clampOrder, int armsOrder, int armsBackOrder, HeavyDrone drone,
        Source[] sources, float towerX, float baseX, int cargoOrder)
    {
        (this.drone, this.sources, this.baseX, this.cargoOrder) = (drone, sources, baseX, cargoOrder);
        Root = new("rocket_assembly", parent) { Position = new(Maths.Round(towerX), 0) };
        AxisX = Root.Position.X + AX;
        delivered = cargo => Delivered(next, cargo);
        BuildModules(rocketOrder);
        BuildClamps(clampOrder);
        front = new(Root, "rocket_assembly_arms", armsOrder, World.LitMaterial);
        back = new(Root, "rocket_assembly_arms_back", armsBackOrder, World.LitMaterial);
        shine = new(Root, "rocket_assembly_shine", armsOrder + 3, World.UnlitMaterial);
        blaze = World.MakeLight(Root, default, intensity: 0, FLASH_RIM, BLAZE_REACH, managed: false);
        // In front of the tower's lattice, and behind the rocket.
        tubes = Root.AddSprite("launch_tower_lights", World.LitMaterial, armsBackOrder + 2, Tex.Pick(tubeF, 0), TUBES_AT);
        LightCore.Attach(tubes, offset: 0, "launch_tower_lights");
        // In front of the rocket, dust and steam would hide where a part lands.
        dust = Smoke("rocket_assembly_dust", armsBackOrder + 2, palette: null, seed: 31);
        steam = Smoke("rocket_assembly_steam", armsBackOrder + 2, STEAM_C, seed: 37);
        Reset();
    }

    /// <summary>Whether the station has approved a rocket, so that no other is built.</summary>
    public static bool Retired => World.I.Lives() && World.I.RocketApproved;

    public SceneObject Root { get; }

    /// <summary>World x of the rocket's axis.</summary>
    public float AxisX { get; }

    /// <summary>Whether time runs slowly because of this assembly.</summary>
    public bool SlowOwn { get; private set; }

    /// <summary>Whether the whole rocket is finished, not just a part.</summary>
    public bool IsReady => phase == Phase.Ready;

    /// <summary>Whether the drone has begun to fetch the parts.</summary>
    public bool Woke => phase is Phase.Running or Phase.Ready;

    /// <summary>Number of parts that have been put on the tower since the last reset, also once the rocket has flown.</summary>
    public int Placed => Woke ? Math.Min(next, PARTS) : 0;

    /// <summary>The part that the drone is out for, or −1.</summary>
    public int Fetching => phase == Phase.Running && fetching && next < PARTS ? next : -1;

    /// <summary>The part that the drone carries, or −1.</summary>
    public int Carrying => Fetching >= 0 && (carry is Carry.Away or Carry.Rest || Lifted(next)) ? next : -1;

    /// <summary>
    /// Whether a part has left its workshop, or is being fetched; true for all parts once no other rocket is built.
    /// </summary>
    public bool Taken(int i) => i is >= 0 and < PARTS && (Retired || Woke && (placed[i] || i < next || i == next && fetching));
    public bool OnTower(int i) => i is >= 0 and < PARTS && placed[i];

    /// <summary>Whether a part is finished and waits in its workshop.</summary>
    public bool PartReady(int i) => SourceOf(i)?.Ready?.Invoke() == true;

    bool Lifted(int i) => SourceOf(i)?.Lifted?.Invoke() == true;
    Source SourceOf(int i) => i >= 0 && i < sources.Length ? sources[i] : null;
}
