namespace Tarnwel;

/// <summary>A kind of pet that can be had.</summary>
public sealed partial class PetKind
{
    public static readonly PetKind[] All =
    [
        new() { Key = "miner",  Sheet = "pet_miner",  Shift = 2,  HookL = new(-7, 9),  HookR = new(5, 9),  Spawn = PetMiner.Spawn },
        new() { Key = "flame",  Sheet = "pet_flame",  Shift = 5,  HookL = new(-8, 14), HookR = new(7, 14), Spawn = PetFlame.Spawn },
        new() { Key = "aurora", Sheet = "pet_aurora", Shift = 0,  HookL = new(-7, 25), HookR = new(7, 25), Spawn = PetAurora.Spawn },
        new() { Key = "doctor", Sheet = "pet_doctor", Shift = -3, HookL = new(-1, 24), HookR = new(8, 23), Spawn = PetDoctor.Spawn },
    ];

    public string Key { get; private init; }

    /// <summary>What its sheets and sounds begin with.</summary>
    public string Sheet { get; private init; }

    /// <summary>How far aside its picture is drawn by whoever holds it.</summary>
    public float Shift { get; private init; }

    /// <summary>Where ropes take hold of it.</summary>
    public Vector2 HookL { get; private init; }
    public Vector2 HookR { get; private init; }

    /// <summary>Makes a pet at x for a seat.</summary>
    public Func<World, float, int, Pet> Spawn { get; private init; }

    public string Name => PetHall.Name(Key);

    public static PetKind Of(string key) => Array.Find(All, k => k.Key == key);

    [Unbuilt] public Sprite[] Frames(string strip) => null;

    /// <summary>How high its soles stand in its pictures.</summary>
    [Unbuilt] public float Sole => 0;
    public string Sound(string what) => Sheet + "_" + what;
}
