namespace Game.Tests.Save.Strikes;

static class Times
{
    /// <summary>
    /// How often a struck game is tried: the usual few times as a test, or as often as tools/strike says in the environment
    /// variable of this name.
    /// </summary>
    public static int Of(string name, int usual) =>
        int.TryParse(Environment.GetEnvironmentVariable(name), out int times) ? times : usual;
}
