/*
 * Calls the request operations of RequestManager by reflection, with arguments from an embedded
 * table, and compares what the server receives with the table's route and body. ReadTable gives
 * the rows, Resolve picks the overload that fits a row's values, and Read turns each value into
 * the parameter's type. A new operation needs a row of its own, or the test fails.
 */
using System.Globalization;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;
using Zund.LocalServer;

namespace Zund.Client.Tests.Net;

/// <summary>Holds every request operation to its line in requests.txt, which is what the server expects.</summary>
public class RequestTableScenarios
{
    /// <summary>
    /// A number given for an enum parameter must throw a JsonException, because Resolve goes by
    /// that exception to try the next overload.
    /// </summary>
    private static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        Converters = { new JsonStringEnumConverter(allowIntegerValues: false) },
    };

    private static IEnumerable<MethodInfo> Operations =>
        typeof(RequestManager).GetMethods().Where(method => method.ReturnType == typeof(IEnumerator));

    [Scenario]
    public void Every_operation_sends_its_route_and_its_keys_in_order_in_any_culture()
    {
        using var game = Play.From(Saves.NewPlayer);
        // German writes 1.5 as 1,5, so a number formatted by the current culture would show up in
        // the body.
        CultureInfo.CurrentCulture = new CultureInfo("de-DE");
        var sent = "";
        game.Server.Intercept = (route, body) =>
        {
            sent = $"{route} {body.ToJsonString()}";
            return new Reply(200);
        };
        // Overloads are separate entries here, so a row for one of them does not cover the others.
        var untried = Operations.ToHashSet();

        Assert.All(
            ReadTable(),
            row =>
            {
                var response = new Response();
                var (operation, arguments) = Resolve(row[0], JsonNode.Parse(row[1])!.AsArray(), response);
                untried.Remove(operation);
                game.Run((IEnumerator)operation.Invoke(RequestManager.Instance, arguments)!);
                // Parsing the expected body and writing it again evens out the formatting but
                // keeps the order of the keys, so a swapped pair of keys fails.
                Assert.Equal($"{row[2]} {JsonNode.Parse(row[3])!.ToJsonString()}", sent);
                Assert.True(response.Succeeded);
            }
        );

        Assert.Empty(untried);
        // The interceptor answered in the server's place throughout the loop, so this is the check
        // that the local server knows the routes too.
        Assert.DoesNotContain(ReadTable().Select(row => row[2]), route => !game.Server.Serves(route));
    }

    private static List<string[]> ReadTable()
    {
        using var table = new StreamReader(Assembly.GetExecutingAssembly().GetManifestResourceStream("requests.txt")!);
        // Empty lines and those that start with # are skipped. The columns are operation,
        // arguments, route and body, split at single spaces, so the JSON in a row must hold no
        // space.
        return [.. table.ReadToEnd().Split('\n').Where(line => line is [not '#', ..]).Select(line => line.Split(' '))];
    }

    /// <summary>The overload that takes the values, and its arguments.</summary>
    private static (MethodInfo, object?[]) Resolve(string name, JsonArray values, Response response)
    {
        foreach (var operation in Operations.Where(method => method.Name == name))
        {
            var types = operation.GetParameters().Select(parameter => parameter.ParameterType).ToList();
            // The extra parameter is the Response, which has no value in the table.
            if (types.Count != values.Count + 1)
                continue;
            // The queue is made anew for each overload, since a failed attempt has already taken
            // values out of it.
            var left = new Queue<JsonNode?>(values);
            try
            {
                return (
                    operation,
                    [.. types.Select(type => type == typeof(Response) ? response : Read(left.Dequeue(), type))]
                );
            }
            catch (JsonException)
            {
                // Another overload has the same number of parameters.
            }
        }
        throw new InvalidOperationException($"No {name} takes {values.ToJsonString()}");
    }

    /// <summary>
    /// The order matters: items and timers are named by text in the table and have to be built
    /// before the general JSON conversion is reached. A null passes for a parameter of whatever
    /// type.
    /// </summary>
    private static object? Read(JsonNode? value, Type type) =>
        value == null ? null
        : type.IsAssignableTo(typeof(Item)) ? ItemOfKind(value.AsText())
        : type == typeof(QueueTimer) ? Timer(value.AsText())
        : type == typeof(object) ? value.AsText()
        : value.Deserialize(type, Options);

    private static Item ItemOfKind(string kind)
    {
        var item = Game.Instance.Items.Catalogue.First(item => item.GetType().Name == kind);
        // The fixed id lets a row state the expected body without knowing the catalogue's ids.
        item.Id = "9";
        return item;
    }

    /// <summary>
    /// Only "march7" gives a march, and another name gives the building timer of slot 2.
    /// </summary>
    private static QueueTimer Timer(string name) =>
        name == "march7"
            ? new MarchTimer(new JsonObject { ["id"] = 7, ["type"] = (int)March.Type.Attack })
            : new UpgradeBuildingTimer(new JsonObject { ["type_id"] = 1 }, slot: 2);
}
