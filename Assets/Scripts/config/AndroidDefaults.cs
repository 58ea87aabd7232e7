namespace Tarnwel;

/// <summary>
/// The shipped settings files on a phone. There they lie packed in the program, and are written out as files once per run.
/// </summary>
public static class AndroidDefaults
{
    [Lasting(Because.PROGRAM)]
    static string dir;

    public static string Dir => dir ??= Unpack(Path.Combine(Folders.Persistent, "defaults"));

    static string Unpack(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            foreach (string name in GameConfig.Shipped)
            {
                string path = Path.Combine(folder, name);
                byte[] packed = Assets.Load<byte[]>("AndroidDefaults/" + Path.GetFileNameWithoutExtension(name));
                if (packed != null) SafeFile.Write(path, packed);
                else File.Delete(path);
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error("AndroidDefaults: " + e.Message);
        }
        return folder;
    }
}
