namespace Game.Tests.Save.Strikes;

static class Times
{
    /// <summary>
    /// Number of games that a test kills or starts with damaged files: the usual few, or as many as the environment variable of this
    /// name says, which tools/strike sets.
    /// </summary>
    public static int Of(string name, int usual) =>
        int.TryParse(Environment.GetEnvironmentVariable(name), out int times) ? times : usual;
}
