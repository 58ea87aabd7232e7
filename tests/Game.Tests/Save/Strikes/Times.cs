namespace Game.Tests.Save.Strikes;

static class Times
{
    /// <summary>How often a struck game is tried: a few times as a test, and as often as tools/strike says.</summary>
    public static int Of(string name, int usual) =>
        int.TryParse(Environment.GetEnvironmentVariable(name), out int times) ? times : usual;
}
