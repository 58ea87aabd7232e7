namespace Tarnwel;

/// <summary>What can be put on the test ground, what can be done to it there, and what it is called.</summary>
public static partial class SandboxKit
{
    public sealed record Group(string Title, Action<UiObject, Color> Icon, List<Item> Items);

    /// <param name="Put">Puts it at this x of the stage.</param>
    /// <param name="Offset">Pixels from the middle of the view to that place; above 0 is to the right.</param>
    public sealed record Item(string Title, Action<UiObject, Color> Icon, Action<float> Put, float Offset = 0)
    {
        /// <summary>Identifies the thing in a saved slot: its group's title and its own, with a slash in between.</summary>
        public string Key { get; internal set; }

        /// <summary>
        /// Type of a thing that a party's record doesn't hold, so the test ground's slot saves its key and x; else null.
        /// </summary>
        public Type Kind { get; init; }
    }

    [Lasting(Because.STAND)] static List<Group> groups;

    static World W => World.I;

    public static List<Group> Groups => groups ??= Build();
    static IEnumerable<Item> Items => Groups.SelectMany(static group => group.Items);

    public static Item Find(string key) => Items.FirstOrDefault(item => item.Key == key);

    static List<Group> Build()
    {
        List<Group> all = [Deposits(), Buildings(), Turrets(), Robots(), Creatures()];
        foreach (var group in all)
            foreach (var item in group.Items) item.Key = $"{group.Title}/{item.Title}";
        return all;
    }

    /// <summary>Lists the things of a stage that a party's record doesn't put up, for the slot.</summary>
    public static List<SandboxSave.Thing> Remember(SceneObject stage)
    {
        var found = new List<SandboxSave.Thing>();
        foreach (var thing in stage.GetAll<Component>(inactiveToo: true))
        {
            if (Items.FirstOrDefault(item => item.Kind == thing.GetType()) is not { } item) continue;
            // A drone is on its way somewhere, so its x follows from the belt with which it was put up.
            float x = thing is Drone { Belt: var belt } ? belt.X + BELT_AHEAD : thing.Object.Position.X;
            found.Add(new() { key = item.Key, x = x });
        }
        return found;
    }
}
