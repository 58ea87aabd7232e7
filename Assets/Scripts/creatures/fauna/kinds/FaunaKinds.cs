/*
 * Catalogues the peaceful animals as data, in one list for the wastes, one for the desert and one
 * that joins both. An entry holds the settings that Grazer reads through its kind field, and Make,
 * where set, builds the animal from a Grazer subclass. Such an animal has no kind until
 * Grazer.Init hands it one, so Init has to come before the first Tick. Grazer.Capture writes Key
 * into saves, so a renamed key no longer matches what older saves hold.
 */
namespace Tarnwel;

/// <summary>The kinds of peaceful animals. All biomes but the desert have those of the wastes.</summary>
public static class FaunaKinds
{
    /// <summary>
    /// An entry can set Home without Make, as "mosser" does: a haunt needs no subclass of its own.
    /// </summary>
    [Lasting(Because.CATALOG)]
    public static readonly IReadOnlyList<Fauna.Kind> Wastes =
    [
        new() { Key = "grazer", Title = "Пыльный колокол", Weight = 1 },
        new() { Key = "bug", Title = "Жуконос", Weight = 1 },
        new() { Key = "tripod", Title = "Трёхног", Weight = 0.9f },
        new() { Key = "druse", Title = "Друза", Weight = 0.7f },
        new()
        {
            Key = "climber", Title = "Древолаз", Weight = 1,
            Home = Fauna.Haunt.Woods, Make = Own<Climber>("climber"),
        },
        new()
        {
            Key = "stick", Title = "Палочник-сухостой", Weight = 1,
            Home = Fauna.Haunt.Woods, Make = Own<StickInsect>("stick"),
        },
        new()
        {
            Key = "shroom", Title = "Грибоход", Weight = 1,
            Home = Fauna.Haunt.Woods, Make = Own<Shroom>("shroom"),
        },
        new() { Key = "mosser", Title = "Мохоед", Weight = 1, Home = Fauna.Haunt.Woods },
    ];

    /// <summary>
    /// Under lowers the picture by that many pixels, so the sandfish is drawn 14 below its
    /// position; Ghost adds the outline that shows through the ground.
    /// </summary>
    [Lasting(Because.CATALOG)]
    public static readonly IReadOnlyList<Fauna.Kind> Desert =
    [
        new() { Key = "keg", Title = "Бочонок", Weight = 1, Half = 13 },
        new() { Key = "ray", Title = "Солнцеспин", Weight = 1, Half = 21 },
        new() { Key = "armadillo", Title = "Панцирник", Weight = 0.9f, Half = 20 },
        new() { Key = "fennec", Title = "Ушан", Weight = 0.8f, Half = 19 },
        new() { Key = "millipede", Title = "Многоножка", Weight = 0.9f, Half = 31 },
        new()
        {
            Key = "stinger", Title = "Жалохвост", Weight = 1, Half = 23,
            Home = Fauna.Haunt.Dunes, Acts = [("sting", 12)], Make = Own<Stinger>("stinger"),
        },
        new()
        {
            Key = "sandfish", Title = "Пескоплав", Weight = 1,
            Half = 25, Under = 14, Ghost = true, Home = Fauna.Haunt.Dunes, Make = Own<Sandfish>("sandfish"),
        },
        new()
        {
            Key = "stilt", Title = "Ходуль", Weight = 1, Half = 18,
            Home = Fauna.Haunt.Dunes, Acts = [("crouch", 12)], Make = Own<Stilt>("stilt"),
        },
        new()
        {
            Key = "cactus", Title = "Колючник", Weight = 1,
            Half = 17, Under = 10, StoopFrames = 16, Home = Fauna.Haunt.Dunes, Make = Own<Cactus>("cactus"),
        },
    ];

    /// <summary>
    /// Must stay below both lists: static fields are initialised in textual order, and spreading a
    /// list that is still null would throw.
    /// </summary>
    [Lasting(Because.CATALOG)]
    public static readonly IReadOnlyList<Fauna.Kind> All = [.. Wastes, .. Desert];

    /// <summary>
    /// Returns a factory and builds nothing yet; each call of it makes a new scene object named by
    /// the key, with a T on it.
    /// </summary>
    static Func<Grazer> Own<T>(string key) where T : Grazer, new() => () => new SceneObject(key).Add<T>();
}
