/*
 * Lists the animals as fixed data, from which the rest of the fauna code spawns, saves and
 * restores them. An entry without Home belongs to the pasture, the enum's first value, and comes
 * in herds; one with Home set lives alone in a lair. Fauna.Spawn calls an entry's Make for an
 * animal with its own class, and builds a plain Grazer where Make is null. Saves store the Key, so
 * a renamed one makes Restore pass over the old records.
 */
namespace Tarnwel;

/// <summary>The kinds of peaceful animals.</summary>
public static class FaunaKinds
{
    /// <summary>
    /// The mosser has a lair in the woods but no Make, so it is a plain Grazer there.
    /// </summary>
    [Lasting(Because.CATALOG)]
    public static readonly IReadOnlyList<Fauna.Kind> Wastes =
    [
        new() { Key = "grazer", Title = "Пыльный колокол", Organ = new(0, 4.5f), Weight = 1 },
        new() { Key = "bug", Title = "Жуконос", Organ = new(-1, 6), Weight = 1 },
        new() { Key = "tripod", Title = "Трёхног", Organ = new(0, 9), Weight = 0.9f, Stride = 6 },
        new() { Key = "druse", Title = "Друза", Organ = new(-3, 19), Weight = 0.7f },
        new()
        {
            Key = "climber", Title = "Древолаз", Organ = new(-8, 17), Weight = 1, Stride = 16,
            Home = Fauna.Haunt.Woods, Make = Own<Climber>("climber"),
        },
        new()
        {
            Key = "stick", Title = "Палочник-сухостой", Organ = new(1, 9), Weight = 1,
            Home = Fauna.Haunt.Woods, Make = Own<StickInsect>("stick"),
        },
        new()
        {
            Key = "shroom", Title = "Грибоход", Organ = new(0, 10), Weight = 1,
            Home = Fauna.Haunt.Woods, Make = Own<Shroom>("shroom"),
        },
        new() { Key = "mosser", Title = "Мохоед", Organ = new(-2, 8), Weight = 1, Stride = 16, Home = Fauna.Haunt.Woods },
    ];

    /// <summary>
    /// Half also keeps lone animals within their lair: on ground from 100 to 400, the stinger's 23
    /// lets ClampToLair return 123 to 377.
    /// </summary>
    [Lasting(Because.CATALOG)]
    public static readonly IReadOnlyList<Fauna.Kind> Desert =
    [
        new() { Key = "keg", Title = "Бочонок", Organ = new(0, 15.5f), Weight = 1, Stride = 16, Half = 13 },
        new() { Key = "ray", Title = "Солнцеспин", Organ = new(-5.5f, 17), Weight = 1, Half = 21 },
        new() { Key = "armadillo", Title = "Панцирник", Organ = new(-0.5f, 19.5f), Weight = 0.9f, Half = 20 },
        new() { Key = "fennec", Title = "Ушан", Organ = new(0.5f, 26.5f), Weight = 0.8f, Stride = 24, Half = 19 },
        new() { Key = "millipede", Title = "Многоножка", Organ = new(-1.5f, 8.5f), Weight = 0.9f, Half = 31 },
        new()
        {
            Key = "stinger", Title = "Жалохвост", Organ = new(-4.8f, 22.6f), Weight = 1, Half = 23,
            Home = Fauna.Haunt.Dunes, Acts = [("sting", 12)], Make = Own<Stinger>("stinger"),
        },
        new()
        {
            Key = "sandfish", Title = "Пескоплав", Organ = new(-2.1f, 6.4f), Stand = new(-3.4f, 11.4f), Weight = 1,
            Half = 25, Under = 14, Ghost = true, Home = Fauna.Haunt.Dunes, Make = Own<Sandfish>("sandfish"),
        },
        new()
        {
            Key = "stilt", Title = "Ходуль", Organ = new(-1, 18.3f), Weight = 1, Stride = 12, Half = 18,
            Home = Fauna.Haunt.Dunes, Acts = [("crouch", 12)], Make = Own<Stilt>("stilt"),
        },
        new()
        {
            Key = "cactus", Title = "Колючник", Organ = new(0.2f, 31.3f), Stand = new(0.6f, 22.2f), Weight = 1,
            Half = 17, Under = 10, StoopFrames = 16, Home = Fauna.Haunt.Dunes, Make = Own<Cactus>("cactus"),
        },
    ];

    /// <summary>
    /// Must stay below both lists, since static fields are initialised in textual order. It holds
    /// the same Kind objects, not copies.
    /// </summary>
    [Lasting(Because.CATALOG)]
    public static readonly IReadOnlyList<Fauna.Kind> All = [.. Wastes, .. Desert];

    /// <summary>
    /// Returns a factory, so each call makes a new object. The key is passed again because an
    /// initialiser can't read the Key it is setting; keep the two equal.
    /// </summary>
    static Func<Grazer> Own<T>(string key) where T : Grazer, new() => () => new SceneObject(key).Add<T>();
}
