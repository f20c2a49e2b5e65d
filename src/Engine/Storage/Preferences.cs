/*
 * Holds string values in memory and writes them as one JSON object. Setters only mark a change;
 * Save copies the values and queues a write on another thread, and Flush waits for the queued
 * writes. A change must therefore be saved before Flush can cover it.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Zund.Engine;

/// <summary>The device's key-value store. Changes go to the disk at the end of the frame, or on <see cref="Save"/>.</summary>
public static class Preferences
{
    /// <summary>
    /// The lock can be entered again by the thread that holds it, which SetString relies on when it
    /// calls Find.
    /// </summary>
    private static readonly Lock Gate = new();
    private static Dictionary<string, string> _values = [];
    private static string? _path;
    private static bool _changed;
    /// <summary>
    /// The last write in the queue; waiting for it waits for those before it too.
    /// </summary>
    private static Task _writing = Task.CompletedTask;

    /// <summary>Reads the file; a damaged one is set aside. With no path the values live in memory only.</summary>
    public static void Open(string? path)
    {
        // A write still under way must end before the file is read.
        Flush();
        lock (Gate)
            (_path, _values, _changed) = (path, File.Exists(path) ? Read(path) : [], false);
    }

    public static bool Has(string key) => Find(key) != null;

    public static string GetString(string key, string fallback = "") => Find(key) ?? fallback;

    /// <summary>
    /// A missing value and one that is not a whole number both give the fallback.
    /// </summary>
    public static int GetInt(string key, int fallback = 0) =>
        int.TryParse(Find(key), CultureInfo.InvariantCulture, out var value) ? value : fallback;

    public static void SetString(string key, string value)
    {
        lock (Gate)
        {
            // Setting the same value again causes no write, and an earlier unsaved change stays
            // marked.
            _changed |= Find(key) != value;
            _values[key] = value;
        }
    }

    public static void SetInt(string key, int value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));

    public static void Delete(string key)
    {
        lock (Gate)
            _changed |= _values.Remove(key);
    }

    /// <summary>Has the file written on another thread, as a disk can take longer than a frame.</summary>
    public static void Save()
    {
        lock (Gate)
        {
            if (_changed && _path != null)
                WriteAside(_path);
            _changed = false;
        }
    }

    /// <summary>Waits until all that was saved is on the disk.</summary>
    public static void Flush() => _writing.Wait();

    private static string? Find(string key)
    {
        lock (Gate)
            return _values.GetValueOrDefault(key);
    }

    private static void WriteAside(string path)
    {
        // The copy lets the values change while the other thread writes.
        KeyValuePair<string, string>[] values = [.. _values];
        // Each write starts after the one before it, so an older state can't overwrite a newer
        // one.
        _writing = _writing.ContinueWith(_ => Write(path, values), TaskScheduler.Default);
    }

    private static void Write(string path, KeyValuePair<string, string>[] values)
    {
        // A failed write is logged here, so that it does not surface in Flush.
        try
        {
            var members = values.Select(pair => KeyValuePair.Create(pair.Key, (JsonNode?)pair.Value));
            AtomicFile.Write(path, new JsonObject(members).ToJsonString());
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning("The preferences could not be written to {Path}: {Reason}", path, error.Message);
        }
    }

    private static Dictionary<string, string> Read(string path)
    {
        // Broken syntax, a root that is no object, a value such as the number 1 and a repeated key
        // all count as damage, and the store then starts empty. A null value is read as an empty
        // string.
        try
        {
            using var document = JsonDocument.Parse(File.ReadAllBytes(path));
            return document
                .RootElement.EnumerateObject()
                .ToDictionary(member => member.Name, member => member.Value.GetString() ?? "");
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or ArgumentException)
        {
            File.Move(path, path + ".damaged", overwrite: true);
            Log.Error("The preferences were damaged and are set aside as {Path}.damaged", path);
            return [];
        }
    }
}
