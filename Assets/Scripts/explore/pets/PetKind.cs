namespace Tarnwel;

/// <summary>A kind of pet that can be had. Its sheets and sounds begin with the name of its sheet.</summary>
public sealed partial class PetKind(string key, string sheet, float shift, Vector2 hookL, Vector2 hookR,
    Func<World, float, int, Pet> spawn)
{
    public static readonly PetKind[] All =
    [
        new("miner",  "pet_miner",  2,  new(-7, 9),  new(5, 9),  PetMiner.Spawn),
        new("flame",  "pet_flame",  5,  new(-8, 14), new(7, 14), PetFlame.Spawn),
        new("aurora", "pet_aurora", 0,  new(-7, 25), new(7, 25), PetAurora.Spawn),
        new("doctor", "pet_doctor", -3, new(-1, 24), new(8, 23), PetDoctor.Spawn),
    ];

    public string Key => key;
    public string Name => PetHall.Name(key);

    /// <summary>How far aside its picture is drawn by whoever holds it.</summary>
    public float Shift => shift;

    /// <summary>Where ropes take hold of the picture.</summary>
    public Vector2 HookL => hookL;
    public Vector2 HookR => hookR;

    /// <summary>How high its soles stand in its pictures.</summary>
    [Unbuilt] public float Sole => 0;

    public static PetKind Of(string key) => Array.Find(All, k => k.Key == key);

    /// <summary>Makes a pet at x for a seat.</summary>
    public Pet Spawn(World w, float x, int seat) => spawn(w, x, seat);

    [Unbuilt] public Sprite[] Frames(string strip) => null;
    public string Sound(string what) => sheet + "_" + what;
}
