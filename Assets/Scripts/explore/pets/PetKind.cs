namespace Tarnwel;

/// <summary>A kind of pet that can be had. Its sheets and sounds begin with the name of its sheet.</summary>
public sealed class PetKind(string key, string sheet, float shift, Vector2 hookL, Vector2 hookR,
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

    /// <summary>Pixels aside by which its picture is drawn while somebody holds it.</summary>
    public float Shift => shift;

    /// <summary>Where ropes take hold of the picture.</summary>
    public Vector2 HookL => hookL;
    public Vector2 HookR => hookR;

    /// <summary>Pixels that its soles are above the foot of its pictures.</summary>
    public float Sole => Frames("idle") is [var rest, ..] ? Math.Max(0, Tex.InkOf(rest).Y - rest.PivotPixels.Y) : 0;

    public static PetKind Of(string key)
    {
        foreach (var kind in All)
            if (kind.Key == key) return kind;
        return null;
    }

    /// <summary>Makes a pet at x for a seat.</summary>
    public Pet Spawn(World w, float x, int seat) => spawn(w, x, seat);

    public Sprite[] Frames(string strip) => Tex.Frames(sheet + "_" + strip);
    public string Sound(string what) => sheet + "_" + what;
}
