/*
 * Reads three text fields out of a parsed receipt once, at construction; appleValidate sends the
 * Payload to the server.
 */
namespace tovo.Store;

public sealed class AppleReceipt(JsonNode? json)
{
    public string Store { get; } = json.Text("Store");
    public string TransactionID { get; } = json.Text("TransactionID");
    public string Payload { get; } = json.Text("Payload");

    public override string ToString() =>
        $"[AppleReceipt]: Store: {Store}, TransactionID: {TransactionID}, PayLoad: {Payload}";
}
